import { tellWait } from '../pieces/optionLoads';
import type { ApiResponse } from '../records';
import type { ListUse } from './Requests';
import { Screen } from './Screen';

interface FormState<Fields> {
  fields: Fields;
  /** Whether the record to edit has arrived. */
  hasArrived: boolean;
  hasFailed?: boolean;
}

interface Naming<Field, List> {
  /** What the lookup sends beside the name. */
  filters?: object;
  field?: Field;
  under?: List[];
}

/** The fields of a form: what the user types and picks, and what answers bring beside it. */
export abstract class FormFields<
  Fields extends object,
  Params = unknown,
  Options extends object = object,
> extends Screen<Params, FormState<Fields>, Options> {
  override state: FormState<Fields> = { fields: this.initialRecord(), hasArrived: false };

  /** Runs before a screen's own fields have their values: read only params and the session here. */
  abstract initialRecord(): Fields;

  /** Whether the save makes a new record. */
  abstract get isNew(): boolean;

  /** Until the record to edit has arrived, nothing can be typed or saved over it. */
  protected get isReady() {
    return this.isNew || this.state.hasArrived;
  }

  // An answer leaves alone what was typed since it was asked for: `typings` counts what is typed, and serves as a clock.
  private typings = 0;
  private typedAt: { [Key in keyof Fields]?: number } = {};
  /**
   * While the callback of an answer runs, when that was asked for. Absent otherwise: what a callback changes later, as
   * in a promise, counts as the user's.
   */
  protected askedAt?: number;

  /** What the user does changes all of the fields, an answer those that weren't typed since. */
  changeFields(change: Partial<Fields>) {
    const { typedAt, askedAt = Infinity } = this;
    const taken = { ...change };
    for (const key in change) if (typedAt[key]! > askedAt) delete taken[key];
    this.setState(({ fields }) => ({ fields: { ...fields, ...taken } }));
  }

  /** Binds an input to a field of the record. */
  field<Key extends keyof Fields>(key: Key) {
    return {
      value: this.state.fields[key],
      onChange: (value: Fields[Key]) => {
        // Ids and lines hang on what an answer brings; texts are the user's own.
        if (typeof value === 'string') this.typedAt[key] = ++this.typings;
        this.changeFields({ [key]: value } as unknown as Partial<Fields>);
      },
    };
  }

  protected wasLeft = false;

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.wasLeft = true;
    // A list that is still on its way would tell the next screen that there is nothing to choose.
    this.loads = {};
  }

  /** Makes an answer, and what it asks for in turn, as old as the request for it; a form that was left takes none. */
  private dated<Answer>(take: (answer: Answer) => unknown) {
    const askedAt = this.askedAt ?? this.typings;
    return (answer: Answer) => {
      if (this.wasLeft) return;
      this.askedAt = askedAt;
      try {
        take(answer);
      } finally {
        this.askedAt = undefined;
      }
    };
  }

  override fetchData<T>(
    path: string,
    body: object,
    found: (data: T) => void,
    otherwise?: (reply?: ApiResponse) => void,
    purpose?: string,
  ) {
    super.fetchData(path, body, this.dated(found), otherwise && this.dated(otherwise), purpose);
  }

  override loadOptions<Name extends keyof Options>(
    name: Name,
    path: string,
    filters?: object,
    { choose, ...use }: ListUse<Options[Name]> = {},
  ) {
    super.loadOptions(name, path, filters, { ...use, choose: choose && this.dated(choose) });
    // An edit begins with what was stored: only a list asked for since brings something.
    this.loads[name]!.isNeeded &&= this.isReady;
  }

  /** Binds a `SearchField` to the id and the name that the form keeps of a record, under the record's own keys. */
  picked<Id extends keyof Fields, Name extends keyof Fields>(idKey: Id, labelKey: Name) {
    const { [idKey]: value, [labelKey]: name } = this.state.fields;
    const onPick = (record: Pick<Fields, Id | Name>) =>
      this.changeFields({ [idKey]: record[idKey], [labelKey]: record[labelKey] } as unknown as Partial<Fields>);
    return { idKey, labelKey, value, name, onPick };
  }

  /**
   * Binds a `RecordField` to a list whose records are picked by their names. `path` finds the record, which counts once
   * it has come: the form keeps its name and `keep`, or does with it what `keep` says. Where the form keeps the name
   * under another key than the record, `field` tells it; `under` names the picks that the list hangs on.
   */
  named<Name extends keyof Options & string, Key extends keyof Options[Name] & string>(
    list: Name,
    path: string,
    nameKey: Key,
    keep: (keyof Options[Name] & keyof Fields) | ((record: Options[Name]) => void),
    { filters = {}, field = nameKey as never, under = [] }: Naming<keyof Fields, keyof Options & string> = {},
  ) {
    const take = (name: string) => (record: Options[Name]) => {
      if (typeof keep === 'function') keep({ ...record, [nameKey]: name });
      else this.changeFields({ [keep]: record[keep], [field]: name } as unknown as Partial<Fields>);
    };
    return {
      rows: this.offered(list, ...under),
      value: (this.askedFor(list)?.[nameKey] ?? this.state.fields[field]) as string | null,
      onPick: (name: string) => this.lookUp(list, path, { ...filters, [nameKey]: name }, take(name)),
    };
  }

  /** A list that hangs on picks above it: while one of them is looked up, it still is that of the one before. */
  offered<Name extends keyof Options & string>(list: Name, ...under: (keyof Options & string)[]) {
    return under.some((pick) => this.askedFor(pick)) ? undefined : this.options[list];
  }

  /** Whether a picked record is still looked up, which it then tells: what hangs on it has to wait. */
  protected mustWait() {
    const waits = this.isLookingUp();
    if (waits) tellWait();
    return waits;
  }
}
