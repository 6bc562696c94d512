import { vibrate } from '@/device/haptics';
import { soundClip } from '@/device/sound/soundClip';

import { pop, success, useFeedbackPref } from './feedback';

jest.mock('@/device/haptics', () => ({ vibrate: jest.fn(async () => undefined) }));
jest.mock('@/device/sound/soundClip');

const settle = () => new Promise((done) => setTimeout(done));
const shaken = () => jest.mocked(vibrate).mock.calls.flat();

beforeEach(() => {
  jest.clearAllMocks();
  useFeedbackPref.setState({ on: true });
});

test('a phone that does not know the pulse of success gives the plain one', async () => {
  jest.mocked(vibrate).mockRejectedValueOnce(new Error('unknown'));
  success();
  await settle();
  expect(shaken()).toEqual(['confirm', 'press']);
});

test('a pop starts over each time, and a sound that fails once is left alone', async () => {
  const clip = { play: jest.fn(), toStart: jest.fn(async () => undefined) };
  jest.mocked(soundClip).mockReturnValue(clip);
  pop();
  await settle();
  expect([clip.play, clip.toStart].map((call) => call.mock.calls.length)).toEqual([1, 0]);
  pop();
  await settle();
  expect([clip.play, clip.toStart].map((call) => call.mock.calls.length)).toEqual([2, 1]);
  clip.play.mockImplementation(() => {
    throw new Error('no sound');
  });
  pop();
  await settle();
  pop();
  await settle();
  expect([soundClip, clip.play].map((call) => jest.mocked(call).mock.calls.length)).toEqual([1, 3]);
  expect(shaken()).toEqual(['press', 'press', 'press', 'press']);
});

test('who wants no feedback gets none, also when the next press follows at once', () => {
  useFeedbackPref.getState().set(false);
  success();
  pop();
  expect(shaken()).toEqual([]);
  useFeedbackPref.getState().set(true);
  success();
  expect(shaken()).toEqual(['confirm']);
});
