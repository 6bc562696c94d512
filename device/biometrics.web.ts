export const canUseBiometrics = (): boolean => false;
