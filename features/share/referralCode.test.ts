/*
 * Checks that a request which never answers ends in null: 5000 ms of fake time outlast the limit
 * of 4000, and the race yields "waits" if the code is still pending.
 */
import { QueryClient } from '@tanstack/react-query';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { referralCode } from './referralCode';

test('on a weak network a link is shared without the code, instead of none', async () => {
  jest.useFakeTimers();
  spyOnApi('GET').mockReturnValue(new Promise(() => undefined));
  const code = referralCode(new QueryClient(), 'club');
  await jest.advanceTimersByTimeAsync(5000);
  expect(await Promise.race([code, 'waits'])).toBeNull();
});
