/** The phone scrolls fields clear of a bar by itself. */
export const noteBar = (_bar: unknown, _height: number) => undefined;
