import { hasOption, type Option } from '../../common';

/** A record's value for a row of chips; one that no chip has gives way to the first chip's. */
export const knownChip = <Value>(options: readonly Option<Value>[], value: Value) =>
  hasOption(options, value) ? value : options[0].value;
