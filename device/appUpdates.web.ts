/** A page gets its new versions from its host. */
export const appUpdates = {
  isEnabled: false,
  isAvailable: async () => false,
  fetch: async (): Promise<void> => undefined,
  restart: async (): Promise<void> => undefined,
};
