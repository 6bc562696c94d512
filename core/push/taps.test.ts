import { storage } from '@/device/storage/storage';

import { createTapRouter } from './createTapRouter';
import { holdPushPrompt, pushPromptHeld, settlePushPrompt } from './pushPrompt';

test('a tap opens once, whichever way it is told first; nothing opens after the end', async () => {
  const opened: unknown[] = [];
  let begin = () => {};
  const ready = new Promise<void>((resolve) => {
    begin = resolve;
  });
  const taps = createTapRouter((data) => opened.push(data), ready);
  taps.cold({ id: 'a', data: 1 });
  taps.cold({ id: 'b', data: 2 });
  taps.warm({ id: 'a', data: 1 });
  expect(opened).toEqual([1]);
  begin();
  await ready;
  expect(opened).toEqual([1, 2]);
  taps.cold({ id: 'c', data: 3 });
  taps.stop();
  taps.warm({ id: 'd', data: 4 });
  await ready;
  expect(opened).toEqual([1, 2]);
});

test.each([
  [null, false],
  ['declined', true],
  ['held:1', true],
  ['held:', true],
  ['held:soon', false],
  ['later', false],
])('the state %j holds the question back: %s', async (text, held) => {
  await (text === null ? storage.remove('zelmora.push.prompt') : storage.set('zelmora.push.prompt', text));
  expect(await pushPromptHeld()).toBe(held);
});

test('asking settles a hold, anything else declines', async () => {
  await holdPushPrompt();
  await settlePushPrompt('asked');
  expect(await pushPromptHeld()).toBe(false);
  await settlePushPrompt('not now');
  expect(await pushPromptHeld()).toBe(true);
});
