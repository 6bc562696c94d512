import { canUseBiometrics } from '@/device/biometrics';
import { secureStorage } from '@/device/storage/secureStorage';

/** The phone asks for the person's finger or face before it reads this item: reading it is the unlock. */
const SENTINEL = 'zelmora.biometric.sentinel';
const ENABLED = 'zelmora.biometric.enabled';
const MARKER = '1';

export function biometricsAvailable() {
  try {
    return canUseBiometrics();
  } catch {
    return false;
  }
}

export const biometricUnlockEnabled = async () =>
  (await secureStorage.get(ENABLED).catch(() => null)) === '1';

export async function disableBiometricUnlock() {
  await secureStorage.remove(SENTINEL).catch(() => undefined);
  await secureStorage.remove(ENABLED).catch(() => undefined);
}

export async function enableBiometricUnlock(prompt: string) {
  if (!biometricsAvailable()) return false;
  try {
    await secureStorage.set(SENTINEL, MARKER, { prompt });
    await secureStorage.set(ENABLED, '1');
    return true;
  } catch {
    await disableBiometricUnlock();
    return false;
  }
}

export async function unlockWithBiometrics(prompt: string): Promise<'ok' | 'unavailable' | 'cancelled'> {
  try {
    return (await secureStorage.get(SENTINEL, { prompt })) === MARKER ? 'ok' : 'unavailable';
  } catch {
    return 'cancelled';
  }
}
