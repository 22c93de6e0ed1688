/** Running mutations and open sheets, which a reload would discard. The module only reloads itself while this set is empty. */
export const reloadBlockers = new Set<object>()
