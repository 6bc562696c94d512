/** Phones have no keys that scroll a page. */
export const focusPage = (_path: string) => () => undefined;
