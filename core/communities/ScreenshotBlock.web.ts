/** A browser cannot block them. */
export const ScreenshotBlock = () => null;
export const useScreenshotBlock = () => undefined;
