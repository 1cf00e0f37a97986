import { Component } from 'react';
import { httpPost } from '../http';
import { tellWait, type OptionLoad } from '../pieces/optionLoads';
import { rowsOf, type ApiResponse, type PageResult } from '../records';

/** For a list behind a choice that the server gives whole: it is asked for without page keys. */
export const withoutPageKeys = { currentPage: undefined, pageSize: undefined };

/** What a screen does with the list behind a choice, beside offering it. */
export interface ListUse<Row> {
  /** Takes in what the screen chooses by itself: a save waits for it. */
  choose?: (rows: Row[]) => unknown;
  /** Tells that there is nothing to choose. */
  whenEmpty?: () => unknown;
  /** Hears of a refusal, which only the choice tells as a rule. */
  whenRefused?: (reply: ApiResponse) => void;
}

/** What a screen asks of the server and sends to it. A reply counts for what asked for it, or not at all. */
export abstract class Requests<Props, State = object, Options extends object = object> extends Component<Props, State> {
  /** Tells why a reply brought nothing. */
  abstract showFailure(reply: ApiResponse): void;

  /** The changes on their way, each under what it changes: a row's id, or `this` for what the whole screen saves. */
  private changing = new Map<unknown, string>();

  /** Whether a change is on its way; a save counts until the screen closes or the save has failed. */
  protected get isSaving() {
    return this.changing.size > 0;
  }

  /** Sends a change once, however often it is tapped; until it has ended, another one of the same record must wait. */
  protected sendOnce<T>(
    record: unknown,
    send: typeof httpPost,
    path: string,
    body: object,
    callBack: (reply: ApiResponse<T>) => void,
    allowsMore: (reply: ApiResponse<T>) => boolean = () => true,
  ) {
    const change = path + JSON.stringify(body);
    if (this.changing.has(record)) {
      if (this.changing.get(record) !== change) tellWait();
      return;
    }
    this.changing.set(record, change);
    this.forceUpdate();
    const end = () => {
      this.changing.delete(record);
      this.forceUpdate();
    };
    send<T>(
      path,
      body,
      (reply) => {
        if (allowsMore(reply)) end();
        callBack(reply);
      },
      end,
    );
  }

  /** Posts what the screen saves; further taps count once it has failed. */
  protected postSave(path: string, body: object, callBack: (reply: ApiResponse) => void) {
    this.sendOnce(this, httpPost, path, body, callBack, ({ code }) => code !== 200);
  }

  /** Asks the server whether a save may go on; the save itself can follow from `answered`. */
  protected askBeforeSave<T>(path: string, body: object, answered: (reply: ApiResponse<T>) => void) {
    if (this.isSaving) return tellWait();
    this.sendOnce(this, httpPost, path, body, answered);
  }

  protected allowSave = () => {
    this.changing.delete(this);
    this.forceUpdate();
  };

  /** What was asked last and is on its way, by its purpose. */
  private latestRequests: { [purpose: string]: object } = {};

  /** The body of the request that is on its way for a purpose. */
  protected askedFor(purpose: string) {
    return this.latestRequests[purpose] as { [key: string]: unknown } | undefined;
  }

  /** What was asked for these purposes no longer counts. */
  forget(...purposes: string[]) {
    for (const purpose of purposes) delete this.latestRequests[purpose];
  }

  /**
   * Asks for the data of one path. `otherwise` hears of a refusal and of an answer without data; of a lost connection
   * or session, which are told already, it hears without a reply. Where it is missing, a refusal is told too.
   * An answer counts while nothing newer was asked for the same purpose: lookups that share a path name theirs.
   */
  fetchData<T>(
    path: string,
    body: object,
    found: (data: T) => void,
    otherwise?: (reply?: ApiResponse) => void,
    purpose = path,
  ) {
    this.latestRequests[purpose] = body;
    const endLatest = () => this.latestRequests[purpose] === body && delete this.latestRequests[purpose];
    httpPost<T>(
      path,
      body,
      (reply) => {
        if (!endLatest()) return;
        const { code, data } = reply;
        if (code === 200 && data !== undefined && data !== null) return found(data);
        if (code === 401 || (code !== 200 && !otherwise)) this.showFailure(reply);
        otherwise?.(code === 401 ? undefined : reply);
      },
      () => endLatest() && otherwise?.(),
    );
  }

  /** The purposes of lookups: a save waits for those that are on their way. */
  private lookups = new Set<string>();

  /**
   * Asks for what fills fields, such as the record of a picked name; a failure is told and leaves them as they were.
   * Where an answer may hold nothing, `none` says what counts then.
   */
  lookUp<Found>(purpose: string, path: string, body: object, found: (answer: Found) => void, none?: () => void) {
    const redraw = () => this.forceUpdate();
    this.lookups.add(purpose);
    const take = (answer: Found) => {
      found(answer);
      redraw();
    };
    const fail = (reply?: ApiResponse) => {
      if (none && reply?.code === 200) none();
      else if (reply) this.showFailure(reply);
      redraw();
    };
    this.fetchData(path, body, take, fail, purpose);
    redraw();
  }

  protected isLookingUp() {
    return [...this.lookups].some((purpose) => this.askedFor(purpose));
  }

  /** The lists behind the screen's choices, each absent until it was loaded. */
  options: { [Name in keyof Options]?: Options[Name][] } = {};

  protected loads: { [Name in keyof Options]?: OptionLoad } = {};

  /** Loads the whole list behind a choice; a reply to an earlier request for it no longer counts. */
  loadOptions<Name extends keyof Options>(
    name: Name,
    path: string,
    filters: object = {},
    { choose, whenEmpty, whenRefused }: ListUse<Options[Name]> = {},
  ) {
    const load: OptionLoad = { state: 'waiting', again: () => ask(true), isNeeded: !!choose };
    this.loads[name] = load;
    const enter = (state: OptionLoad['state']) => {
      load.state = state;
      this.forceUpdate();
    };
    const ask = (isAgain = false) => {
      enter('waiting');
      httpPost<PageResult<Options[Name]> | Options[Name][]>(
        path,
        { currentPage: 1, pageSize: 1000, ...filters },
        (reply) => {
          if (this.loads[name] !== load) return;
          if (reply.code !== 200) {
            // Where a list is known already, no choice would tell that it isn't the one asked for.
            if (reply.code === 401 || (!whenRefused && this.options[name])) this.showFailure(reply);
            else whenRefused?.(reply);
            return enter('failed');
          }
          const rows = rowsOf(reply.data);
          this.options = { ...this.options, [name]: rows };
          enter(rows.length ? 'filled' : 'empty');
          // Asked again after a tap, a list that is still empty is no news.
          if (!rows.length && isAgain) return;
          if (!rows.length) whenEmpty?.();
          choose?.(rows);
        },
        () => this.loads[name] === load && enter('failed'),
      );
    };
    ask();
  }

  /** Takes back lists that no longer fit what is chosen above them, and the lookups in them. */
  dropOptions(...names: (keyof Options & string)[]) {
    this.forget(...names);
    this.options = { ...this.options };
    for (const name of names) {
      delete this.loads[name];
      delete this.options[name];
    }
    this.forceUpdate();
  }
}
