/*
 * Pins down which failures are tried again, how long the waits between tries are, and how polling
 * slows. Failures are built from a bare status, as the rules look only at status and detail.
 */
import { ApiError } from '@/core/api/ApiError';

import { pendingPollMs, retryDelay, shouldRetry } from './retry';

const failed = (status: number, detail = {}) => new ApiError('validation.failed', 'Message', status, detail);

test('only failures that may pass are tried again, and at most twice', () => {
  // One failure is below the limit of two, so the status alone decides here.
  const retried = [0, 400, 401, 404, 408, 409, 422, 429, 500, 503].filter((status) =>
    shouldRetry(1, failed(status)),
  );
  expect(retried).toEqual([0, 408, 429, 500, 503]);
  expect(shouldRetry(0, new Error('no status'))).toBe(true);
  expect(shouldRetry(2, failed(503))).toBe(false);
});

// The last two numbers are the waits for a random of 0 and of 1. After five failures 1000 * 2 ** 5
// gives 32,000, cut to 30,000, and half of that is the shortest.
test.each([
  ['the first wait', 0, {}, 500, 1000],
  ['the second wait', 1, {}, 1000, 2000],
  ['a late wait', 5, {}, 15_000, 30_000],
  ['the server asks for more', 0, { retryAfter: 3 }, 3000, 3000],
  ['the server asks for too much', 0, { retryAfter: 90 }, 30_000, 30_000],
  ['the server asks for nonsense', 0, { retryAfter: 'soon' }, 500, 1000],
])('%s', (_, failures, detail, shortest, longest) => {
  expect(retryDelay(failures, failed(503, detail), 0)).toBe(shortest);
  expect(retryDelay(failures, failed(503, detail), 1)).toBe(longest);
});

test('polling slows down with time', () => {
  expect([14, 15, 30, 31].map(pendingPollMs)).toEqual([4000, 15_000, 15_000, 60_000]);
});
