/*
 * Runs the sweep, the clearing of the cache and the measuring of storage against the browser's
 * file store. Time is faked, so that files can be made old and the first sweep can be reached
 * without waiting.
 */
import { keepFile, keptFiles } from '@/device/files/browserFiles';
import { storage } from '@/device/storage/storage';

import { holdFile } from './holdFile';
import { installStorageCaps } from './installStorageCaps';
import { clearCache, storageUsage } from './storageUsage';
import { sweepTempFiles } from './sweepTempFiles';

const HOUR = 3_600_000;
let made = 0;
URL.createObjectURL = () => `blob:${(made += 1)}`;
URL.revokeObjectURL = () => undefined;

/**
 * Turns the clock back, keeps a file of four bytes, and turns the clock forward again, which
 * leaves the file the given hours old.
 */
const keepOld = (hoursAgo: number, folder = 'ImagePicker') => {
  jest.setSystemTime(Date.now() - hoursAgo * HOUR);
  const uri = keepFile(new Blob(['1234']), folder);
  jest.setSystemTime(Date.now() + hoursAgo * HOUR);
  return uri;
};
const left = () => keptFiles().map(({ uri }) => uri);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('old files go, but not those that are being sent or that belong to nobody', async () => {
  const [, young, held, other] = [keepOld(3), keepOld(1), keepOld(3), keepOld(3, 'share-cards')];
  const release = holdFile(held);
  // Four bytes are one file: the old one that nobody holds. The young, the held and the one in
  // another folder stay.
  expect(sweepTempFiles()).toBe(4);
  expect(left()).toEqual([young, held, other]);
  // Clearing by hand takes the young file too, but still not the held one.
  await clearCache();
  expect(left()).toEqual([held, other]);
  release();
  sweepTempFiles();
  expect(left()).toEqual([other]);
});

test('the first sweep comes after the start, the next ones when the app is left', async () => {
  installStorageCaps();
  installStorageCaps();
  // The second call adds no timer. This needs a module in which no earlier test has installed the
  // caps.
  expect(jest.getTimerCount()).toBe(1);
  const [first] = [keepOld(3)];
  await jest.advanceTimersByTimeAsync(15_000);
  // Asks for one file and not for the whole list, since the test before leaves a file behind.
  expect(left()).not.toContain(first);
  const second = keepOld(3);
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  // No time passes, but the sweep's import gets its turn to finish.
  await jest.advanceTimersByTimeAsync(0);
  expect(left()).not.toContain(second);
});

test('what is kept for times without a network is measured', async () => {
  jest.useRealTimers();
  await storage.set('zelmora.query-cache', 'नमस्ते');
  // Six code points of three bytes each in UTF-8 make 18, where the length of the string would
  // give 6.
  expect(await storageUsage()).toMatchObject({ offline: 18, downloads: 0, free: null });
});
