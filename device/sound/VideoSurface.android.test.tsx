import { act, render } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';
import { AppState } from 'react-native';

import { VideoSurface } from './VideoSurface';

jest.mock('expo-video', () => ({ useVideoPlayer: jest.fn(), VideoView: () => null }));

const come = (state: 'background' | 'active') => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

test.each([
  ['a call', ['stops', 10_000, 'leaves', 300_000], 1],
  ['a film that they had paused long before', ['stops', 600_000, 'leaves', 300_000], 0],
  ['the whole screen, where it stuttered', ['leaves', 'stops', 3000, 'plays', 300_000], 0],
  ['the whole screen, where a call kept them', ['leaves', 'stops', 200_000, 'plays', 10_000], 1],
])('who comes back after %s', async (_, steps, times) => {
  jest.useFakeTimers();
  const tells = new Map<string, (event: object) => void>();
  const addListener = (name: string, tell: (event: object) => void) => {
    tells.set(name, tell);
    return { remove: () => undefined };
  };
  jest.mocked(useVideoPlayer).mockReturnValue({ addListener } as never);
  const onStop = jest.fn();
  await render(<VideoSurface url="live" controls onStop={onStop} />);
  for (const step of steps) {
    if (typeof step === 'number') jest.advanceTimersByTime(step);
    else if (step === 'leaves') come('background');
    else await act(() => tells.get('playingChange')!({ isPlaying: step === 'plays' }));
  }
  expect(onStop).not.toHaveBeenCalled();
  come('active');
  expect(onStop).toHaveBeenCalledTimes(times);
});
