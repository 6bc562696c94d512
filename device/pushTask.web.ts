/** A page gets no notifications with data. */
export const definePushTask = (_name: string, _run: (notification: unknown) => Promise<boolean>): void =>
  undefined;

export const registerPushTask = async (_name: string): Promise<unknown> => undefined;

export const unregisterPushTask = async (_name: string): Promise<unknown> => undefined;
