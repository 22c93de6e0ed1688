/** Running mutations and open sheets. Until this set is empty, the module doesn't reload itself, because they would be lost. */
export const reloadBlockers = new Set<object>()
