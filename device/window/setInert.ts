/** Phones have no keys that go from button to button. */
export const setInert = (_view: unknown, _inert: boolean) => undefined;
