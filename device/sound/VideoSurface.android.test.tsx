import { act, render } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';
import { AppState } from 'react-native';

import { VideoSurface } from './VideoSurface';

jest.mock('expo-video', () => ({ useVideoPlayer: jest.fn(), VideoView: () => null }));

const come = (state: 'background' | 'active') => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

test.each([
  ['a call', 10_000, 1],
  ['a film that they had paused long before', 600_000, 0],
])('who comes back from another app after %s', async (_, before, times) => {
  jest.useFakeTimers();
  const tells = new Map<string, (event: object) => void>();
  const addListener = (name: string, tell: (event: object) => void) => {
    tells.set(name, tell);
    return { remove: () => undefined };
  };
  jest.mocked(useVideoPlayer).mockReturnValue({ addListener } as never);
  const onStop = jest.fn();
  await render(<VideoSurface url="live" controls onStop={onStop} />);
  await act(() => tells.get('playingChange')!({ isPlaying: false }));
  jest.advanceTimersByTime(before);
  come('background');
  jest.advanceTimersByTime(300_000);
  expect(onStop).not.toHaveBeenCalled();
  come('active');
  expect(onStop).toHaveBeenCalledTimes(times);
});
