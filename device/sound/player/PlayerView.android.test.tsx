import { act, render } from '@testing-library/react-native';

import { keepAwake } from '../keepAwake';
import { engines } from './openPlayer';
import type { Player } from './Player';
import { PlayerView } from './PlayerView';

jest.mock('expo-video', () => ({ VideoView: () => null }));
jest.mock('../keepAwake');

test('the screen stays on while a film plays, also in a frame that comes later', async () => {
  let lit = 0;
  jest.mocked(keepAwake).mockImplementation(() => {
    lit += 1;
    return () => void (lit -= 1);
  });
  let tell: (event: { isPlaying: boolean }) => void = () => undefined;
  const addListener = (_: string, listener: typeof tell) => {
    tell = listener;
    return { remove: () => undefined };
  };
  const player = {} as Player;
  engines.set(player, { playing: true, addListener } as never);
  const page = await render(<PlayerView player={player} />);
  expect(lit).toBe(1);
  await act(() => tell({ isPlaying: false }));
  expect(lit).toBe(0);
  await act(() => tell({ isPlaying: true }));
  expect(lit).toBe(1);
  await page.unmount();
  expect(lit).toBe(0);
});
