/** What a form takes: the record's id when it edits, and what to call after a save. */
export type FormParams<IdKey extends string> = { [K in IdKey]?: number } & { refresh?: () => void };

/** Loads a screen's file when it is first opened. */
export type Load<Params = unknown> = (() => object) & { params?: Params };

/** Binds a route name to its screen's file, with the params that the screen is opened with. */
export const screen = <Params = undefined>(load: () => object): Load<Params> => load;

export type ParamsOf<Screens> = { [Name in keyof Screens]: Screens[Name] extends Load<infer Params> ? Params : never };

/** Every screen's route name with its params; each area adds its own in its `screens.ts`. */
export interface Routes {}

export type RouteName = keyof Routes;
