/** @jest-environment node */
import { begins, dayAndClock, lastDayWords, whileOpen } from '../frame/timeWords';
import type { Both } from '../frame/words';
import { clockOf, isDue, ringsAhead, sayTo } from './beforeStart';
import { type Hours, quietHoursOf } from './quietHours';

const hours = (start: string, end: string, tz = 'Asia/Kolkata'): Hours => ({ start, end, tz });
const NIGHT = hours('22:00', '07:00');

/**
 * The +91 prefix is what hasOtherClock looks at, so this reader sees plain hours and the next one
 * sees India's time named.
 */
const IN_NASHIK = { phone: '+919810000001' };
const ABROAD = { phone: '+14165550100' };

/** As somebody reads it in both languages. */
const read = (words: Both, reader: { phone: string }) => ({
  en: sayTo({ ...reader, locale: 'en' }, words),
  hi: sayTo({ ...reader, locale: 'hi' }, words),
});

/**
 * '11 18:00' becomes 2027-03-11T18:00:00+05:30; the fixed offset gives the same moment whatever
 * zone the machine runs in.
 */
const inIndia = (time: string) => `2027-03-${time.replace(' ', 'T')}:00+05:30`;

// After the name come start, time of asking, due time and words. For 06:00 the usual 05:00 lies in
// NIGHT, so 21:00 is due, an hour before 22:00. Asked at 22:00, that has passed and 05:00 counts;
// asked at 05:30, only 05:55 is left.
test.each([
  ['an hour before', '11 18:00', '10 12:00', '11 17:00', 'Starts at 6:00 pm'],
  [
    'the evening before an early start, as alerts wait at night',
    '11 06:00',
    '10 12:00',
    '10 21:00',
    'Starts on Thu, 11 Mar, 6:00 am',
  ],
  ['the same evening for what begins at night', '11 23:30', '10 12:00', '11 21:00', 'Starts at 11:30 pm'],
  ['an hour before, who asked after that evening', '11 06:00', '10 22:00', '11 05:00', 'Starts at 6:00 am'],
  ['at the last minute, who asked later still', '11 06:00', '11 05:30', '11 05:55', 'Starts at 6:00 am'],
])('people hear %s', (_, start, asked, due, words) => {
  // False a millisecond early and true at the moment itself: together they pin the due time
  // exactly.
  jest.useFakeTimers({ now: Date.parse(inIndia(due)) - 1 });
  expect(isDue(inIndia(start), inIndia(asked), [NIGHT])).toBe(false);
  jest.setSystemTime(Date.parse(inIndia(due)));
  expect(isDue(inIndia(start), inIndia(asked), [NIGHT])).toBe(true);
  expect(read(begins(inIndia(start)), IN_NASHIK).en).toBe(words);
  jest.useRealTimers();
});

// For 09:30 the usual 08:30 lies in the quiet hours, so 19:00 is due; for 10:00 it is 09:00, when
// they have just ended, and stays. Dubai's 21:00 is 22:30 in India, hence 21:30. With two sets,
// the longer one decides.
test.each([
  ['a call that begins in them', '11 08:30', [hours('20:00', '09:00')], '10 19:00'],
  ['one that begins soon after them', '11 09:30', [hours('20:00', '09:00')], '10 19:00'],
  ['one that begins later', '11 10:00', [hours('20:00', '09:00')], '11 09:00'],
  ['somebody who sleeps by day', '11 15:00', [hours('08:00', '16:00')], '11 07:00'],
  ['somebody abroad', '11 06:00', [hours('21:00', '06:00', 'Asia/Dubai')], '10 21:30'],
  ['longer hours of the community', '11 06:00', [NIGHT, hours('18:00', '07:00')], '10 17:00'],
])('quiet hours hold no reminder until it is too late: %s', (_, start, quiet, due) => {
  jest.useFakeTimers({ now: Date.parse(inIndia(due)) - 1 });
  expect(isDue(inIndia(start), inIndia('09 12:00'), quiet)).toBe(false);
  jest.setSystemTime(Date.parse(inIndia(due)));
  expect(isDue(inIndia(start), inIndia('09 12:00'), quiet)).toBe(true);
  jest.useRealTimers();
});

const LINK = 'https://meet.google.com/abc';

// The start is 19:00, so DOOR_MS gives 18:50 and the usual hour 18:00. A location outweighs a
// link.
test.each([
  ['a class with a link', { delivery: 'link', meetingUrl: LINK }, '11 18:50'],
  ['one that is held in the app', { delivery: 'live', meetingUrl: null }, '11 18:50'],
  ['one whose link is missing', { delivery: 'link', meetingUrl: null }, '11 18:00'],
  ['one by phone', { delivery: 'phone', meetingUrl: null }, '11 18:00'],
  ['one to travel to', { meetingUrl: LINK, location: 'Town hall' }, '11 18:00'],
] as const)('what one joins online rings when its door opens, all else an hour before: %s', (_, it, due) => {
  const isNow = () => isDue(inIndia('11 19:00'), inIndia('09 12:00'), [NIGHT], ringsAhead(it));
  jest.useFakeTimers({ now: Date.parse(inIndia(due)) - 1 });
  expect(isNow()).toBe(false);
  jest.setSystemTime(Date.parse(inIndia(due)));
  expect(isNow()).toBe(true);
  jest.useRealTimers();
});

test('nights are quiet from the start, but not by India’s clock for a number from abroad', () => {
  // Quiet hours stay with the object they were asked for, so copies leave the shared readers
  // untouched. No phone counts as Indian.
  const nights = [IN_NASHIK, { phone: null }, ABROAD].map((one) => quietHoursOf({ ...one }).quietHours);
  const usual = { ...NIGHT, off: [] };
  expect(nights).toEqual([usual, usual, null]);
});

test('a start says whose clock it goes by to who may have another, and which night it is in', () => {
  jest.useFakeTimers({ now: Date.parse(inIndia('10 12:00')) });
  const start = inIndia('12 00:30');
  expect(read(begins(start), IN_NASHIK).hi).toBe('शुक्र, 12 मार्च, तड़के 12:30 बजे शुरू');
  expect(read(begins(start), ABROAD)).toEqual({
    en: 'Starts on Fri, 12 Mar, 12:30 am (India time)',
    hi: 'शुक्र, 12 मार्च, तड़के 12:30 बजे (भारतीय समय) शुरू',
  });
  expect(begins(inIndia('11 23:30')).hi).toContain('रात 11:30');
  const [was, now] = [dayAndClock(start), dayAndClock(inIndia('13 19:00'))];
  // Both times carry a clock mark, yet sayTo names the clock once, where the last mark stood. Only
  // English is checked, so Hindi stays blank.
  expect(read({ en: `Moved from ${was.en} to ${now.en}`, hi: '' }, ABROAD).en).toBe(
    'Moved from Fri, 12 Mar, 12:30 am to Sat, 13 Mar, 7:00 pm (India time)',
  );
  // A last day needs no hour for a reader in India; by another clock it would end at an unclear
  // time, so 11:59 pm is added.
  const until = lastDayWords(inIndia('12 23:59'));
  expect([read(until, IN_NASHIK).en, read(until, ABROAD).en]).toEqual([
    'Fri, 12 Mar',
    'Fri, 12 Mar, 11:59 pm (India time)',
  ]);
  // Both have Indian numbers; only the zone of the quiet hours or of the device differs. What is
  // set here belongs to this very object, so sayTo must be given the same one.
  const inDubai = { ...IN_NASHIK, locale: 'en' } as const;
  quietHoursOf(inDubai).quietHours = { ...hours('22:00', '07:00', 'Asia/Dubai'), off: [] };
  const travels = { ...IN_NASHIK, locale: 'en' } as const;
  clockOf(travels).tz = 'America/New_York';
  for (const reader of [inDubai, travels])
    expect(sayTo(reader, begins(inIndia('10 19:00')))).toBe('Starts at 7:00 pm (India time)');
  // The clock is looked up at each call, so going back to India's drops the name at once.
  clockOf(travels).tz = 'Asia/Kolkata';
  expect(sayTo(travels, begins(inIndia('10 19:00')))).toBe('Starts at 7:00 pm');
  jest.useRealTimers();
});

// It is noon on the 10th. An end on the day of the start gives only its hour, a start already past
// leaves just the end, and without either nothing is said.
test.each([
  [
    '11 07:00',
    '11 19:00',
    'from Thu, 11 Mar, 7:00 am to 7:00 pm',
    'गुरु, 11 मार्च, सुबह 7:00 बजे से शाम 7:00 बजे तक',
  ],
  [
    '11 07:00',
    '12 07:00',
    'from Thu, 11 Mar, 7:00 am to Fri, 12 Mar, 7:00 am',
    'गुरु, 11 मार्च, सुबह 7:00 बजे से शुक्र, 12 मार्च, सुबह 7:00 बजे तक',
  ],
  ['11 07:00', null, 'from Thu, 11 Mar, 7:00 am', 'गुरु, 11 मार्च, सुबह 7:00 बजे से'],
  ['10 07:00', '11 07:00', 'until Thu, 11 Mar, 7:00 am', 'गुरु, 11 मार्च, सुबह 7:00 बजे तक'],
  [null, null, '', ''],
])('what is open from %s to %s says so', (from, until, en, hi) => {
  jest.useFakeTimers({ now: Date.parse(inIndia('10 12:00')) });
  expect(read(whileOpen(from && inIndia(from), until && inIndia(until)), IN_NASHIK)).toEqual({ en, hi });
  jest.useRealTimers();
});
