/** A page keeps its own picture of itself: see `pageShot`. */
export const hasNativeHomeShot = false;

export const captureNativeHome = (_accountId: string): void => undefined;

export const nativeShotAccount = (): string | null => null;

export const hideNativeHome = (): void => undefined;

export const dropNativeHome = (): void => undefined;
