/*
 * Checks each day word in English and Hindi, with the language taken from the screen or from the
 * style, and the day taken from India or from the phone.
 */
import { setDisplayClock } from '@/core/locale/displayClock';

import { dateOf } from '../shortDate';
import { dayMonth, ENGLISH, monthName, monthYear, weekday, weekdayDay, weekdayLong } from './dayWords';

// Late on a Tuesday in London, and already Wednesday in India.
const late = '2026-09-08T20:00:00Z';
const india = true;

// The display clock is shared module state, so a Hindi one would leak into the next case.
afterEach(() => setDisplayClock(null));

test.each([
  ['weekday', weekday, 'Wed', 'बुध'],
  ['weekdayLong', weekdayLong, 'Wednesday', 'बुधवार'],
  ['dayMonth', dayMonth, '9 Sep', '9 सित॰'],
  ['weekdayDay', weekdayDay, 'Wed 9 Sep', 'बुध 9 सित॰'],
  ['monthName', monthName, 'September', 'सितंबर'],
  ['monthYear', monthYear, 'September 2026', 'सितंबर 2026'],
])('%s follows the language on screen unless it is told one', (_, write, english, hindi) => {
  expect(write(late, { india })).toBe(english);
  expect(write(late, { india, locale: 'hi' })).toBe(hindi);
  setDisplayClock({ clock: (time) => time, yesterday: '', dateLocale: 'hi-IN' });
  expect(write(late, { india })).toBe(hindi);
  // A language that is named wins over the Hindi screen.
  expect(write(late, { ...ENGLISH, india })).toBe(english);
});

test("a day is the phone's own unless India's is asked for", () => {
  // A bare Date would read this key as midnight UTC, still 8 March west of Greenwich.
  expect(dateOf('2026-03-09')).toEqual(new Date(2026, 2, 9));
  const midnight = new Date(2026, 2, 9);
  expect(weekdayDay(midnight)).toBe('Mon 9 Mar');
});
