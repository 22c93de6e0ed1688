/** How many letters the longest word has: by it, narrow places write their text small enough to break no word. */
export const longestWord = (text: string) => Math.max(1, ...text.split(/[\s-]+/).map(word => word.length))
