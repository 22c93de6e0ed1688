/** While this set isn't empty, the module doesn't reload itself: a running mutation or an open sheet would be lost. */
export const reloadBlockers = new Set<object>()
