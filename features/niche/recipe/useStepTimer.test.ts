/*
 * Drives the hook with fake timers and checks the countdown, its tie to a step and its end signal.
 */
import { act, renderHook } from '@testing-library/react-native';

import { success } from '@/kit/feedback';

import { useStepTimer } from './useStepTimer';

jest.mock('@/kit/feedback');

test('a timer follows the wall clock, belongs to its step, and signals its end once', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook((step: number) => useStepTimer(step, 65), {
    initialProps: 0,
  });
  const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
  await act(async () => result.current.start(65));
  await pass(1000);
  expect(result.current).toMatchObject({ left: 64, running: true });

  // In the background no tick comes.
  jest.setSystemTime(Date.now() + 100_000);
  // The clock jumped without firing timers; this one tick must catch up with all 100 seconds.
  await pass(500);
  expect(result.current).toMatchObject({ left: 0, running: false });

  await rerender(1);
  expect(result.current.left).toBeNull();
  // Back on its step the finished timer shows 0 again, but must not signal twice.
  await rerender(0);
  await pass(1000);
  expect(result.current.left).toBe(0);
  expect(success).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
