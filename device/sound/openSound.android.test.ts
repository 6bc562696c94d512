import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { AppState } from 'react-native';

import { openSound } from './openSound';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn(), setAudioModeAsync: jest.fn() }));

test('a voice note plays on a silent phone at the first press, unless it was stopped or left by then', async () => {
  const done: string[] = [];
  const act = (name: string) => () => void done.push(name);
  jest.mocked(setAudioModeAsync).mockImplementation(async () => void done.push('may be heard'));
  jest.mocked(createAudioPlayer).mockReturnValue({
    addListener: () => ({ remove: () => undefined }),
    play: act('play'),
    pause: act('pause'),
    release: act('release'),
  } as never);
  const open = () => openSound('note', () => undefined);
  const turn = () => new Promise((next) => setTimeout(next));
  open().play();
  await turn();
  expect(done.splice(0)).toEqual(['may be heard', 'play']);
  // What the phone itself has silenced goes on by itself when the app is opened again.
  jest.mocked(AppState.addEventListener).mock.calls.at(-1)![1]('background');
  expect(done.splice(0)).toEqual(['pause']);
  const sound = open();
  sound.play();
  sound.close();
  await turn();
  expect(done).toEqual(['may be heard', 'release']);
});
