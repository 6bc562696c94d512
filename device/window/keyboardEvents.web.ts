/** A browser moves what is being typed into sight by itself, and tells pages nothing of it. */
export const onKeyboard = (_moment: string, _listener: (height: number) => void) => () => undefined;
