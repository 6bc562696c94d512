/*
 * Checks the rules of the horoscope form that depend on dates, widths and missing values. Times
 * are passed in with India's offset, so the results do not depend on the clock or time zone of the
 * machine. The later tests run stored drafts and forms through the same functions that the form
 * uses.
 */
import { dayOf, detailsDraftOf, EMPTY_FORM, formOf, horoscopePayload } from './horoscopeForm';
import { withReadings } from './lastReadings';
import { nextSixAm } from './nextSixAm';
import { signColumns } from './SignRow';

// Six in the morning in India is 00:30 UTC. Six sharp already counts as past and gives the next
// day. The case at 00:10 is still the day before in UTC, so it proves that the day is India's.
test.each([
  ['2026-12-26T05:59:00+05:30', '2026-12-26'],
  ['2026-12-26T00:10:00+05:30', '2026-12-26'],
  ['2026-12-26T06:00:00+05:30', '2026-12-27'],
])('at %s the next 6 am is on %s', (now, day) => {
  expect(nextSixAm(Date.parse(now))).toEqual({ at: `${day}T00:30:00.000Z`, day });
});

// Each pair stands on both sides of a limit, for a long name and for a short one.
test.each([
  [390, 'Sagittarius', 6],
  [389, 'Sagittarius', 4],
  [306, 'वृश्चिक', 6],
  [305, 'वृश्चिक', 4],
])('a grid %i wide with the name %s has %i columns', (width, name, columns) => {
  expect(signColumns(width, ['Leo', name])).toBe(columns);
});

test.each([
  ['2026-12-31T23:50:00+05:30', 'tomorrow'],
  ['2027-01-01T07:00:00+05:30', 'today'],
])('what was written on 31 December for tomorrow is at %s for %s', (now, day) => {
  const form = formOf({ day: 'tomorrow', chosenOn: '2026-12-31' });
  expect(dayOf(form, Date.parse(now))).toBe(day);
});

test('a post has all twelve signs, and only the details that were given', () => {
  // A space in the colour and in a note must count as not given, so this sign adds no `details` to
  // the post.
  const blank = { ...detailsDraftOf(null), colour: ' ', notes: { love: ' ' } };
  const form = { ...EMPTY_FORM, text: { leo: ' Rest. ' }, extras: { aries: blank } };
  const { variants, ...rest } = horoscopePayload(form);
  expect(Object.values(variants).join('|')).toBe('||||Rest.|||||||');
  expect(Object.keys(rest)).toEqual(['type', 'date']);

  // The number "0" must survive as 0, and `period` appears because it is not a day.
  const weekly = horoscopePayload({
    ...form,
    day: 'week',
    extras: { leo: { ...blank, number: '0', money: 4 } },
  });
  expect([weekly.period, weekly.details]).toEqual(['week', { leo: { number: 0, money: 4 } }]);
});

test('copying the last horoscope overwrites nothing', () => {
  const before = {
    text: 'Old.',
    details: { number: 7 },
    period: 'day',
    date: '2026-01-01',
    endDate: null,
  } as const;
  // Aries has a number where its text should be, which `formOf` drops, so the old text may fill
  // that place. Its details exist already and are kept as a whole: the number stays empty and does
  // not become 7. Leo has a text but no details, so it takes just the details.
  const form = formOf({ text: { leo: 'Mine.', aries: 5 }, extras: { aries: { colour: 'Red' } } });
  const { text, extras } = withReadings(form, [
    { ...before, sign: 'leo' },
    { ...before, sign: 'aries' },
  ]);
  expect(text).toEqual({ leo: 'Mine.', aries: 'Old.' });
  expect(extras).toMatchObject({ leo: { number: '7' }, aries: { colour: 'Red', number: '' } });
});
