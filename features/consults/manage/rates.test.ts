/*
 * Checks how typed terms become a change of settings: defaults for empty fields, units of free
 * time, and limits.
 */
import { type FreeIn, ratesChange, type RatesText } from './ratesChange';

/**
 * Each case names just the fields it is about. The headline is a lone space, so that trimming it
 * to null is tested too.
 */
const typed = (text: Partial<RatesText>, freeIn: FreeIn = 'minutes') =>
  ratesChange({ rate: '', free: '', least: '', offline: '', headline: ' ', ...text }, freeIn);

test('empty fields leave the price alone and take the usual terms', () => {
  expect(typed({})).toEqual({ freeSeconds: 0, minMinutes: 1, autoOfflineMinutes: 120, headline: null });
  expect([typed({ rate: '12.5' }).chatRatePaise, typed({ rate: '0' }).chatRatePaise]).toEqual([
    1250,
    undefined,
  ]);
});

test('free time is kept in seconds, whatever it is typed in', () => {
  // 15 minutes would be 900 seconds and is cut to 600.
  expect(['2.5', '15', ''].map((free) => typed({ free }).freeSeconds)).toEqual([150, 600, 0]);
  expect(['45', '900'].map((free) => typed({ free }, 'seconds').freeSeconds)).toEqual([45, 600]);
});

test('lengths stay within what chats allow', () => {
  expect(typed({ least: '75', offline: '3' })).toMatchObject({ minMinutes: 60, autoOfflineMinutes: 5 });
  expect(typed({ offline: '1000' }).autoOfflineMinutes).toBe(720);
});
