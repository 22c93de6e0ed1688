/** Running mutations and open sheets, which would be lost on a reload. The module only reloads itself while this set is empty. */
export const reloadBlockers = new Set<object>()
