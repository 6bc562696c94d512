import { storage } from '@/device/storage/storage';

import { bootMarks } from './bootMark';
import { CACHE_KEY, forgetEarlyRead, readCache, startEarlyCacheRead } from './earlyCacheRead';

const reads = jest.spyOn(storage, 'get');

beforeEach(async () => {
  forgetEarlyRead();
  await storage.set(CACHE_KEY, 'at start');
  reads.mockClear();
});

test('the first read of the cache takes over the early one; the next asks storage again', async () => {
  startEarlyCacheRead();
  startEarlyCacheRead();
  await storage.set(CACHE_KEY, 'newer');
  expect(await readCache('another')).toBeNull();
  expect(await readCache(CACHE_KEY)).toBe('at start');
  expect(await readCache(CACHE_KEY)).toBe('newer');
  expect(reads).toHaveBeenCalledTimes(3);
});

test('a text written meanwhile is read instead of the early one', async () => {
  startEarlyCacheRead();
  await storage.set(CACHE_KEY, 'newer');
  forgetEarlyRead();
  expect(await readCache(CACHE_KEY)).toBe('newer');
});

test('a failed early read counts as nothing stored', async () => {
  reads.mockRejectedValueOnce(new Error('disk'));
  startEarlyCacheRead();
  expect(await readCache(CACHE_KEY)).toBeNull();
  expect([...bootMarks().keys()]).toEqual(['cache-early', 'cache-early-done']);
});
