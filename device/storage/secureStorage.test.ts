/** @jest-environment node */
import 'fake-indexeddb/auto';

import { openStore } from './browserDatabase';
import { secureStorage } from './secureStorage';

test('a browser keeps secrets out of sight, and none behind a fingerprint', async () => {
  // Letters beyond ASCII and an emoji show that the text survives its way through UTF-8 bytes.
  await secureStorage.set('token', 'आशा 🙂');
  expect(await secureStorage.get('token')).toBe('आशा 🙂');
  // This reads the stored row directly, past the decryption, to see what really lies in the
  // database.
  const { data } = (await openStore<{ data: ArrayBuffer }>('secrets').get('token'))!;
  expect(Buffer.from(data).includes('आशा')).toBe(false);
  expect((await openStore<CryptoKey>('keys').get('secrets'))!.extractable).toBe(false);

  await secureStorage.remove('token');
  expect(await secureStorage.get('token')).toBeNull();
  // A prompt is refused in both directions, before anything is encrypted or looked up.
  await expect(secureStorage.set('seed', 'x', { prompt: 'Prove it' })).rejects.toThrow('biometric');
  await expect(secureStorage.get('seed', { prompt: 'Prove it' })).rejects.toThrow('biometric');
});
