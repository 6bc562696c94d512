import * as SecureStore from 'expo-secure-store';

/** With `prompt`, the person must pass the phone's biometric check before the value is read or written. */
export interface SecureOptions {
  prompt?: string;
}

const optionsOf = ({ prompt }: SecureOptions = {}) =>
  prompt === undefined ? undefined : { requireAuthentication: true, authenticationPrompt: prompt };

/** Storage for secrets, encrypted by the phone. Every call may fail. */
export const secureStorage = {
  get: (key: string, options?: SecureOptions): Promise<string | null> =>
    SecureStore.getItemAsync(key, optionsOf(options)),
  set: (key: string, value: string, options?: SecureOptions): Promise<void> =>
    SecureStore.setItemAsync(key, value, optionsOf(options)),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
