import * as SecureStore from 'expo-secure-store';

import { secureStorage } from './secureStorage';

jest.mock('expo-secure-store');

test('a key store that refuses once is asked again, and nobody is asked twice for a finger', async () => {
  const read = jest.mocked(SecureStore.getItemAsync).mockResolvedValue('session');
  read.mockRejectedValueOnce(new Error('Could not decrypt the value'));
  expect(await secureStorage.get('session')).toBe('session');
  read.mockRejectedValueOnce(new Error('Cancelled'));
  await expect(secureStorage.get('seed', { prompt: 'Prove it' })).rejects.toThrow('Cancelled');
});
