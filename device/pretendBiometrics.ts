import { buildSettings } from './buildSettings';

const PRETEND = 'zelmora.pretend-biometrics';

/** Browsers cannot check a finger. In a build to be tested, and only when a test asks for it, they act as if. */
export const pretendsBiometrics = () =>
  buildSettings.pretendsBiometrics && localStorage.getItem(PRETEND) !== null;

/** The browser's own question takes the place of the check. */
export function passBiometrics(prompt: string) {
  if (!pretendsBiometrics()) throw new Error('This browser has no biometric storage');
  if (!window.confirm(prompt)) throw new Error('Cancelled');
}
