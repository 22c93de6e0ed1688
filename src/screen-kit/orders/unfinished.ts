/** Orders whose end somebody still waits for. A module that loads itself anew would never hear of it. */
export const unfinished = new Set<object>()
