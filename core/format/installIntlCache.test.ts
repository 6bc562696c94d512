/*
 * Checks that the cached formatters write what the platform's own methods write, are built once
 * for each kind, and follow a change of time zone. Installing replaces methods on the shared
 * prototypes and is not undone, so the order of steps matters.
 */
import { runInThisContext } from 'node:vm';

import { installIntlCache, withDefaults } from './installIntlCache';

const NOON = new Date('2026-01-03T12:05:09+05:30');

test.each([
  ['date', undefined, ['year', 'month', 'day']],
  ['time', undefined, ['hour', 'minute', 'second']],
  ['any', undefined, ['year', 'month', 'day', 'hour', 'minute', 'second']],
  ['time', { hour: 'numeric' }, ['hour']],
  ['any', { month: 'short' }, ['month']],
  ['date', { hour: 'numeric' }, ['hour', 'year', 'month', 'day']],
] as const)('a %s asked for with %p is written with %p', (kind, options, fields) => {
  expect(Object.keys(withDefaults(options, kind))).toEqual(fields);
});

test('dates and numbers read the same as before, from one formatter for each kind', () => {
  const write = () => [
    NOON.toLocaleDateString('en-IN'),
    NOON.toLocaleTimeString('en-IN', { hour: 'numeric', minute: '2-digit' }),
    NOON.toLocaleString(['hi-IN', 'en-IN']),
    NOON.toLocaleDateString('en-IN', { dateStyle: 'medium' }),
    new Date(Number.NaN).toLocaleDateString('en-IN'),
    (123_456).toLocaleString('en-IN'),
    (0.5).toLocaleString('en-IN', { style: 'percent' }),
  ];
  // Must be written before installing, while the methods are still the platform's own.
  const before = write();
  installIntlCache();
  const built = jest.spyOn(Intl, 'DateTimeFormat');
  expect(write()).toEqual(before);
  // The first pass fills the cache; a second one must build nothing more.
  const first = built.mock.calls.length;
  write();
  expect(built.mock.calls.length).toBe(first);
  // The cached path catches the failure and calls the platform's method, which throws its own
  // error.
  expect(() => NOON.toLocaleDateString('no such locale')).toThrow(RangeError);
});

test('whoever travels with the page open reads the hours of the new place', () => {
  installIntlCache();
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  const write = () => NOON.toLocaleTimeString('en-IN', { hour: 'numeric', minute: '2-digit' });
  const atHome = write();
  inZone('Asia/Dubai');
  const there = write();
  inZone('Asia/Kolkata');
  expect([atHome, there]).toEqual(['12:05 pm', '10:35 am']);
});
