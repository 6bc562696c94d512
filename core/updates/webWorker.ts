/** The phone has no page to keep: new versions come over the air. */
export const startWebWorker = (): void => undefined;

export const clearWebApiCache = (): Promise<unknown> => Promise.resolve();

export const applyWebUpdate = (): Promise<void> => Promise.resolve();

export const leaveGoneVersion = (_file: string, _mayLeave: () => boolean): Promise<void> => Promise.resolve();
