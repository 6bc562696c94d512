/** Sorts keys and ISO times; names that people read are sorted by `byName`. */
export const byText = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);
