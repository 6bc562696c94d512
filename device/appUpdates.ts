import * as Updates from 'expo-updates';

/** New versions of the app's code, fetched between those of the store. */
export const appUpdates = {
  isEnabled: Updates.isEnabled,
  isAvailable: async () => (await Updates.checkForUpdateAsync()).isAvailable,
  fetch: async (): Promise<void> => {
    await Updates.fetchUpdateAsync();
  },
  restart: (): Promise<void> => Updates.reloadAsync(),
};
