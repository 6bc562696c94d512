/** The phone takes a picture instead: see `homeShot`. */
export const saveHomeShot = (_account: string | null): void => undefined;

export const dropHomeShot = (): void => undefined;

export const removeShownShot = (): void => undefined;

export const noteShotAccount = (_account: string | null): void => undefined;
