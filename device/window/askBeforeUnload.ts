/** A phone ends the app without asking. */
export const askBeforeUnload = (_asks: () => boolean) => () => undefined;
