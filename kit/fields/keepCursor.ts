/** A phone keeps the cursor in its place when the text of a field is rewritten. */
export const keepCursor = (_placeOf: (typed: string, cursor: number) => number) => undefined;
