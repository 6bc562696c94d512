/*
 * Runs withLongTexts over a Map with at most 4 UTF-16 units a row, so that even short texts are
 * split.
 */
import { withLongTexts } from './longTexts';

test('long texts come back whole, and nothing of them stays behind', async () => {
  const rows = new Map<string, string>();
  const storage = withLongTexts(
    {
      getItem: async (key) => rows.get(key) ?? null,
      multiGet: async (keys) => keys.map((key) => [key, rows.get(key) ?? null]),
      multiSet: async (given) => given.forEach(([key, value]) => rows.set(key, value)),
      multiRemove: async (keys) => keys.forEach((key) => rows.delete(key)),
    },
    4,
  );
  // The first text becomes "abc", "😀de" and "😀", as a cut after four units would halve the emoji.
  // "four" just fits into one row.
  for (const text of ['abc😀de😀', 'नमस्ते', 'four', '', '123456789']) {
    await storage.set('key', text);
    expect(await storage.get('key')).toBe(text);
    expect([...rows.values()].every((row) => row.isWellFormed())).toBe(true);
  }
  await storage.set('key', 'short');
  await storage.set('key', 'abc');
  // "short" took two parts, "shor" and "t", and both must be gone.
  expect([...rows]).toEqual([['key', 'abc']]);
  await storage.set('key', '123456789');
  await storage.remove('key');
  expect([rows.size, await storage.get('key')]).toEqual([0, null]);
});
