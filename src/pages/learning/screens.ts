/** The area's screens by their route names, each with the params that it is opened with. */
export const learningScreens = {};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof learningScreens> {}
}
