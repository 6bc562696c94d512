/*
 * Checks that useVoice replaces a sound that can no longer play, and that the new one starts at
 * the old position. One case keeps the address and reports a failure, the other changes the
 * address without one.
 */
import { act, renderHook } from '@testing-library/react-native';

import { openSound } from '@/device/sound/openSound';

import { useVoice } from './useVoice';

jest.mock('@/device/sound/openSound');

test.each([
  ['the line broke', { hasFailed: true }, 'episode?signed=1'],
  ['its address ran out meanwhile', { hasFailed: false }, 'episode?signed=2'],
])('a long recording goes on where it was when %s', async (_, { hasFailed }, address) => {
  const sound = { play: jest.fn(), pause: jest.fn(), seek: jest.fn(), close: jest.fn() };
  const open = jest.mocked(openSound).mockReset().mockReturnValue(sound);
  const { result, rerender } = await renderHook((url: string) => useVoice('episode', url), {
    initialProps: 'episode?signed=1',
  });
  await act(() => result.current.toggle());
  // Plays the part of the device: the second argument of openSound takes the new state, here
  // stopped at 900 of 1500.
  await act(() => open.mock.calls[0]![1]({ isPlaying: false, at: 900, length: 1500, hasFailed }));
  await rerender(address);
  await act(() => result.current.toggle());
  expect(open).toHaveBeenLastCalledWith(address, expect.any(Function), 900);
  expect(sound.play).toHaveBeenCalledTimes(2);
});
