import type { GestureResponderEvent } from 'react-native';

import { isSecondTap, noteTap } from './secondTap';

const tap = (pageX: number, timestamp: number) =>
  noteTap({ nativeEvent: { pageX, pageY: 700, timestamp } } as GestureResponderEvent);

test.each([
  ['a double tap', { place: 205, after: 80, cameUp: -5000 }, true],
  ['a press on what has just come up under the thumb', { place: 205, after: 600, cameUp: 300 }, true],
  ['the same press once it was read', { place: 205, after: 1100, cameUp: 300 }, false],
  ['a second press on the same button', { place: 205, after: 500, cameUp: -5000 }, false],
  ['a press elsewhere', { place: 300, after: 80, cameUp: 10 }, false],
])('%s: %j counts as second: %s', (_, { place, after, cameUp }, expected) => {
  const start = 1_000_000;
  const now = jest.spyOn(Date, 'now');
  now.mockReturnValue(start);
  tap(200, 50_000);
  expect(isSecondTap(start - 5000)).toBe(false);
  now.mockReturnValue(start + after);
  tap(place, 50_000 + after);
  expect(isSecondTap(start + cameUp)).toBe(expected);
  noteTap(undefined);
});
