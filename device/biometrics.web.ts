import { pretendsBiometrics } from './pretendBiometrics';

export const canUseBiometrics = (): boolean => pretendsBiometrics();
