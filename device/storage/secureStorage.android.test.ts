/*
 * Checks the phone's secure storage against a mocked key store, once when that refuses and once
 * when space runs out.
 */
import * as SecureStore from 'expo-secure-store';

import { freeBytes } from '../files/cacheFiles';
import { clearPictureCaches } from '../pictures/mediaCaches';
import { secureStorage } from './secureStorage';

jest.mock('expo-secure-store');
// With null the free space is unknown, which counts as enough, so no cache is cleared unless a
// test gives a number.
jest.mock('../files/cacheFiles', () => ({ freeBytes: jest.fn(() => null) }));
jest.mock('../pictures/mediaCaches', () => ({ clearPictureCaches: jest.fn(), clearVideoCache: jest.fn() }));

test('a key store that refuses once is asked again, and nobody is asked twice for a finger', async () => {
  const read = jest.mocked(SecureStore.getItemAsync).mockResolvedValue('session');
  // Only the first call fails; the second try, 300 ms later, gets "session".
  read.mockRejectedValueOnce(new Error('Could not decrypt the value'));
  expect(await secureStorage.get('session')).toBe('session');
  // With a prompt the refusal must come through: a second try would resolve to "session" and fail
  // this test.
  read.mockRejectedValueOnce(new Error('Cancelled'));
  await expect(secureStorage.get('seed', { prompt: 'Prove it' })).rejects.toThrow('Cancelled');
});

test('a full phone gives up the pictures that were shown before, not the session', async () => {
  const write = jest.mocked(SecureStore.setItemAsync).mockResolvedValue();
  await secureStorage.set('session', 'tokens');
  expect(clearPictureCaches).not.toHaveBeenCalled();
  // 4096 bytes lie below the limit of 5,000,000, so the next write makes room first.
  jest.mocked(freeBytes).mockReturnValue(4096);
  jest.mocked(clearPictureCaches).mockImplementation(async () => expect(write).toHaveBeenCalledTimes(1));
  await secureStorage.set('session', 'newer tokens');
  expect(clearPictureCaches).toHaveBeenCalledTimes(1);
  expect(write).toHaveBeenLastCalledWith('session', 'newer tokens', undefined);
});
