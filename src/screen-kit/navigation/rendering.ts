/** At startup, plain HTML is shown first, because a slow phone can't update the screen while it loads React. */
export const rendering = {
  /** Resolves when React may load. Await this promise before you import a file that uses React. */
  mayStart: Promise.resolve() as Promise<unknown>,
  /** Resolves when React and the components have loaded. Undefined if they aren't loading. */
  codeLoaded: undefined as Promise<unknown> | undefined,
}
