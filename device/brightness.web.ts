/** A page cannot change the screen's brightness. */
export const raiseBrightness = (): (() => void) => () => undefined;
