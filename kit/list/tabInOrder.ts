/** The phone's keyboards go by where things stand. */
export const tabInOrder = (_scroller: unknown, _fromEnd?: boolean): (() => void) | undefined => undefined;
