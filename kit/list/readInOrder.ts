/** The phone reads rows by their place. */
export const readInOrder = (_scrollerOf: () => unknown) => undefined;
