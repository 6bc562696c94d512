/** A browser opens the page itself again. */
export const GoOnWithCode = () => null;
