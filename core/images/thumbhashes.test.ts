/*
 * Checks the preview table against storage: merging at load, lookup by id or address, the size
 * limit and the delayed write.
 */
import { storage } from '@/device/storage/storage';

import {
  clearThumbhashes,
  keptThumbhashes,
  loadThumbhashes,
  noteThumbhash,
  noteThumbhashes,
  thumbhashForId,
  thumbhashForUrl,
} from './thumbhashes';

const KEY = 'zelmora.thumbhashes.v1';
const idOf = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;

test('previews survive a restart, the newest win, and they go with the account', async () => {
  await storage.set(KEY, JSON.stringify([[idOf(1), 'old'], [idOf(2), 'two'], null, ['x', 3]]));
  // Noted before the load, so it must win over the stored `old`; the two malformed entries are
  // skipped.
  noteThumbhash(idOf(1), 'new');
  await loadThumbhashes();
  expect([thumbhashForId(idOf(1)), thumbhashForId(idOf(2)), keptThumbhashes()]).toEqual(['new', 'two', 2]);

  // Ids are compared in lower case, so an address in capitals still finds its preview.
  const url = `https://api.test/v1/uploads/assets/${idOf(2).toUpperCase()}/content?w=128`;
  expect(thumbhashForUrl(url)).toBe('two');
  expect(thumbhashForUrl('https://api.test/v1/public/assets/none')).toBeUndefined();

  await clearThumbhashes();
  expect([keptThumbhashes(), await storage.get(KEY)]).toEqual([0, null]);
});

test('the table keeps the 3000 newest and is written once for a burst of notes', () => {
  jest.useFakeTimers();
  const write = jest.spyOn(storage, 'set').mockResolvedValue();
  noteThumbhashes({
    thumbhashes: Object.fromEntries(Array.from({ length: 3000 }, (_, n) => [idOf(n), `h${n}`])),
  });
  jest.advanceTimersByTime(1000);
  // A changed preview moves to the newest end, which leaves `idOf(1)` as the oldest when one more
  // arrives.
  noteThumbhash(idOf(0), 'changed');
  noteThumbhash(idOf(3000), 'one more');
  expect([thumbhashForId(idOf(0)), thumbhashForId(idOf(1)), keptThumbhashes()]).toEqual([
    'changed',
    undefined,
    3000,
  ]);
  // Completes the 4000 ms counted from the first note; the later notes did not put the write off.
  jest.advanceTimersByTime(3000);
  expect(write).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(60_000);
  expect(write).toHaveBeenCalledTimes(1);
});
