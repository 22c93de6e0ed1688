/**
 * When the module starts, it first shows a view in plain HTML, and then loads React and the components. While a slow phone runs this code
 * for the first time, it can't update the screen.
 */
export const rendering = {
  /** Resolves when React may load. Await this promise before you import a file that uses React. */
  mayStart: Promise.resolve() as Promise<unknown>,
  /** Resolves when React and the components have loaded, possibly after retries. Undefined if they aren't loading. */
  codeLoaded: undefined as Promise<unknown> | undefined,
}
