/*
 * Checks that `useReelPlayers` replaces a failed film only when its address changes, with a mocked
 * player that records each opening.
 */
import { act, renderHook } from '@testing-library/react-native';

import { openPlayer } from '@/device/sound/player/openPlayer';

import { useReelPlayers } from './useReelPlayers';

// Films do not play here.
jest.mock('@/device/sound/player/openPlayer', () => ({
  openPlayer: jest.fn(() => ({ play() {}, pause() {}, mute() {}, close() {} })),
}));

test('a film that failed opens anew once its reel brings another address, and one that plays goes on', async () => {
  const opened = () => jest.mocked(openPlayer).mock.calls.map(([url]) => url);
  const reels = (signed: string) => ['old', 'good'].map((id) => ({ id, url: `film/${id}?${signed}` }));
  const view = await renderHook((items: ReturnType<typeof reels>) => useReelPlayers(items, 0, 'old', true), {
    initialProps: reels('first'),
  });
  // The second argument of `openPlayer` is the event listener, and the first call belongs to
  // 'old', so only that film fails.
  await act(() => jest.mocked(openPlayer).mock.calls[0]![1]({ type: 'failure' }));
  expect(opened()).toEqual(['film/old?first', 'film/good?first']);
  await view.rerender(reels('second'));
  // 'good' has a new signature too, but it never failed.
  expect(opened().slice(2)).toEqual(['film/old?second']);
});
