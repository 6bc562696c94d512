import { canUseBiometrics } from '@/device/biometrics';
import { secureStorage } from '@/device/storage/secureStorage';

import { unlockWithBiometrics } from './biometricUnlock';
import { useLock } from './useLock';

jest.mock('@/device/biometrics', () => ({ canUseBiometrics: jest.fn(() => true) }));
jest.mock('@/device/storage/secureStorage');

/** A phone whose owner passes the check, or turns away from it. */
let passes = true;
const items = new Map<string, string>();
const check = (options?: { prompt?: string }) => {
  if (options?.prompt && !passes) throw new Error('Cancelled');
};
const phone = jest.mocked(secureStorage);
phone.get.mockImplementation(async (key, options) => (check(options), items.get(key) ?? null));
phone.set.mockImplementation(async (key, value, options) => (check(options), void items.set(key, value)));
phone.remove.mockImplementation(async (key) => void items.delete(key));

const lock = () => useLock.getState();

test('turning the lock on locks nothing now, and everything at the next start', async () => {
  await lock().load();
  expect(lock()).toMatchObject({ armed: false, locked: false });
  expect(await lock().enable('Prove it')).toBe(true);
  expect(lock().locked).toBe(false);
  await lock().load();
  expect(lock()).toMatchObject({ armed: true, locked: true });

  expect(await unlockWithBiometrics('Open')).toBe('ok');
  passes = false;
  expect(await unlockWithBiometrics('Open')).toBe('cancelled');
  passes = true;
  await lock().forget();
  expect([await unlockWithBiometrics('Open'), lock().armed, lock().locked]).toEqual([
    'unavailable',
    false,
    true,
  ]);
});

test.each([
  ['a cancelled check', true],
  ['a phone without biometrics', false],
])('%s leaves the lock off and nothing behind', async (_, able) => {
  passes = false;
  jest.mocked(canUseBiometrics).mockReturnValue(able);
  expect(await lock().enable('Prove it')).toBe(false);
  expect([lock().armed, items.size]).toEqual([false, 0]);
});
