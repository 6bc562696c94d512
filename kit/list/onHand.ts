/** On the phone a list tells by itself when it is dragged. */
export const onHand = (_scroller: unknown, _tell: () => void): (() => void) | undefined => undefined;
