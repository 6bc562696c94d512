import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { createPushPhase, PushPhaseContext } from '../motion/pushPhase';
import { useProgressiveCount } from './useProgressiveCount';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a long row waits for the end of the slide, and is never cut short again', async () => {
  const phase = createPushPhase();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <PushPhaseContext.Provider value={phase}>{children}</PushPhaseContext.Provider>
  );
  const { result, rerender } = await renderHook(
    ({ count }: { count: number }) => useProgressiveCount(count),
    {
      wrapper,
      initialProps: { count: 40 },
    },
  );
  await act(async () => jest.runAllTimers());
  expect(result.current).toBe(14);
  await act(async () => phase.settle());
  await act(async () => jest.runAllTimers());
  expect(result.current).toBe(40);
  await rerender({ count: 10 });
  await rerender({ count: 50 });
  expect(result.current).toBe(50);
});
