/** Running mutations and open sheets, which would be lost on a reload. The app only reloads itself while this set is empty. */
export const reloadBlockers = new Set<object>()
