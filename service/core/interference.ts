import type { ApiResponse } from '../../src/common/records';

/** A reply in place of the real one, an HTML error page, a broken connection, or the real reply held until released. */
export type Fault = ApiResponse | 'page' | 'broken' | 'late';

interface Planned {
  fault: Fault;
  released: Promise<void>;
}

/** Lets a test spoil the next reply to a path. */
export class Interference {
  /** How many replies wait for their release now. */
  held = 0;
  private readonly planned = new Map<string, Planned[]>();

  /** Returns the release of a late reply. Several faults for one path spoil one request each. */
  plan(path: string, fault: Fault) {
    let release = () => {};
    const released = new Promise<void>((done) => (release = done));
    this.planned.set(path, [...(this.planned.get(path) ?? []), { fault, released }]);
    return release;
  }

  next(path: string) {
    return this.planned.get(path)?.shift();
  }

  async hold({ released }: Planned) {
    this.held++;
    await released;
    this.held--;
  }
}
