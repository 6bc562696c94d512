import * as SecureStore from 'expo-secure-store';

/** Whether secrets can stand behind the phone's fingerprint or face check now. */
export const canUseBiometrics = (): boolean => SecureStore.canUseBiometricAuthentication();
