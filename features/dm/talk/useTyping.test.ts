import { act, renderHook } from '@testing-library/react-native';

import type { Handler } from '@/core/realtime/listen';

import { useTyping } from './useTyping';

let mockHear: Handler;
jest.mock('@/core/realtime/useChannel', () => ({
  useChannel: (_: string, handler: Handler) => (mockHear = handler),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const types = (from: string) => act(async () => mockHear({ type: 'dm.typing', from }));

test('another person types until four seconds after their last sign', async () => {
  const { result } = await renderHook(() => useTyping('dm:t', 'me', jest.fn()));
  await types('me');
  expect(result.current.typing).toBeNull();
  await types('her');
  await pass(3000);
  await types('her');
  await pass(4019);
  expect(result.current.typing).toBe('her');
  await pass(1);
  expect(result.current.typing).toBeNull();
});

test('my typing is announced once in three seconds, also when that fails', async () => {
  const announce = jest.fn(() => Promise.reject(new Error('offline')));
  const { result } = await renderHook(() => useTyping('dm:t', 'me', announce));
  for (const ms of [2999, 1, 0]) {
    result.current.signal();
    await pass(ms);
  }
  expect(announce).toHaveBeenCalledTimes(2);
});
