/*
 * Pins down three small helpers: shortClock leaves out ":00" and reads hour 0 as 12 am, while
 * heldIn and withChannel keep an entry single when the same choice is made twice.
 */
import { DEFAULT_QUIET } from '@/core/queries/quietHours';

import { heldIn } from '../quiet/quietRules';
import { shortClock } from '../quiet/shortClock';
import { withChannel } from './areasOf';

test.each([
  ['22:00', '10 pm'],
  ['00:30', '12:30 am'],
  ['12:00', '12 pm'],
  ['07:05', '7:05 am'],
])('%s is %s', (clock, words) => expect(shortClock(clock)).toBe(words));

test('a community rings at any time once, and waits again', () => {
  // Not held means listed in off.
  const rings = heldIn(heldIn(DEFAULT_QUIET, 'a', false), 'a', false);
  expect(rings.off).toEqual(['a']);
  expect(heldIn(rings, 'a', true).off).toEqual([]);
  expect(withChannel(withChannel(['email'], 'push', true), 'push', true)).toEqual(['email', 'push']);
});
