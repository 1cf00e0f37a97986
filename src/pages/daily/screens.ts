/** The area's screens by their route names, each with the params that it is opened with. */
export const dailyScreens = {};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof dailyScreens> {
    // The personal centre leads here already.
    MessageRemind: { refresh?: () => void };
  }
}
