interface Option {
  value: unknown;
  label: string;
}

/** The word for a value among those that forms offer; none for any other. */
export const labelOf = (options: readonly Option[], value: unknown) =>
  options.find((option) => option.value === value)?.label;
