/**
 * While the code that draws begins to run, a slow phone shows nothing new. So whatever loads it waits for this: at the start, until
 * there is something to see.
 */
export const rendering = {
  mayStart: Promise.resolve() as Promise<unknown>,
  /** Until the code that draws is there, however often the connection breaks. */
  codeLoaded: undefined as Promise<unknown> | undefined,
}
