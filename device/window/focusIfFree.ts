/** On a phone no key plays or scrolls. */
export const focusIfFree = (_control: unknown) => undefined;
