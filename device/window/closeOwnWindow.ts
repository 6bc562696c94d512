/** The phone closes the windows that it opens by itself. */
export const closeOwnWindow = () => undefined;
