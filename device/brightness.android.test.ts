import * as Brightness from 'expo-brightness';

import { raiseBrightness } from './brightness';

jest.mock('expo-brightness');

test('after a pass was shown, the screen follows the phone again, however soon it is closed', async () => {
  const steps: string[] = [];
  jest
    .mocked(Brightness.setBrightnessAsync)
    .mockImplementation(async (level) => void steps.push(`to ${level}`));
  jest
    .mocked(Brightness.restoreSystemBrightnessAsync)
    .mockImplementation(async () => void steps.push('back'));
  raiseBrightness()();
  await new Promise(setImmediate);
  expect(steps).toEqual(['to 1', 'back']);
});
