/**
 * Coordinates the start of the module. A slow phone can't update the screen while it runs the rendering code for the first time, so the
 * first view should be visible before.
 */
export const rendering = {
  /** Resolves when the rendering code may load and run. Every import that depends on it waits for this promise. */
  mayStart: Promise.resolve() as Promise<unknown>,
  /** Resolves when the rendering code has loaded, possibly after retries. Undefined if it isn't loading. */
  codeLoaded: undefined as Promise<unknown> | undefined,
}
