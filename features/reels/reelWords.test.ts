/*
 * Checks the rounding edges: 999,990 views must read 1M and not 1000k, and a missing time reads
 * 00:00.
 */
import { clock, compact } from './reelWords';

test.each([
  [999, '999'],
  [1000, '1k'],
  [1500, '1.5k'],
  [999_990, '1M'],
  [2_500_000, '2.5M'],
])('%d views read %s', (count, text) => expect(compact(count)).toBe(text));

test.each([
  [undefined, '00:00'],
  [NaN, '00:00'],
  [-5, '00:00'],
  [59.6, '01:00'],
  [6001, '100:01'],
])('%d seconds read %s', (seconds, text) => expect(clock(seconds)).toBe(text));
