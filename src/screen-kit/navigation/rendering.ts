/**
 * Delays the rendering code, which is React and all components, during the start of the module. A slow phone can't update the screen while
 * it runs this code for the first time. The first view, which is plain HTML, should therefore be visible before.
 */
export const rendering = {
  /** Resolves when the rendering code may load. Await this promise before you import a file that uses React. */
  mayStart: Promise.resolve() as Promise<unknown>,
  /** Resolves when the rendering code has loaded, possibly after retries. Undefined if it isn't loading. */
  codeLoaded: undefined as Promise<unknown> | undefined,
}
