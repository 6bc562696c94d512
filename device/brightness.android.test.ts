import * as Brightness from 'expo-brightness';

import { raiseBrightness } from './brightness';

jest.mock('expo-brightness');

test('after a pass was shown, the screen follows the phone again, unless the next one is there', async () => {
  const steps: string[] = [];
  jest
    .mocked(Brightness.setBrightnessAsync)
    .mockImplementation(async (level) => void steps.push(`to ${level}`));
  jest
    .mocked(Brightness.restoreSystemBrightnessAsync)
    .mockImplementation(async () => void steps.push('back'));
  // The pass that the phone has kept gives way to the one that has just been read.
  const close = raiseBrightness();
  await new Promise(setImmediate);
  close();
  const closeNext = raiseBrightness();
  await new Promise(setImmediate);
  expect(steps).toEqual(['to 1', 'back', 'to 1']);
  closeNext();
  expect(steps.at(-1)).toBe('back');
});
