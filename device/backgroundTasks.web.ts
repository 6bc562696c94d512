/** A page that is not open does no work. */
export const definePeriodicTask = (_name: string, _run: () => Promise<unknown>): void => undefined;

export const isTaskRegistered = async (_name: string) => false;

export const periodicTasksAvailable = async () => false;

export const registerPeriodicTask = async (_name: string, _everyMinutes: number): Promise<void> => undefined;

export const unregisterPeriodicTask = async (_name: string): Promise<void> => undefined;
