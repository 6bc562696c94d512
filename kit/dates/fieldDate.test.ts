import { dateToField, type DateMode, fieldLabel, fieldToDate, pickerStart } from './fieldDate';

beforeEach(() => jest.useFakeTimers().setSystemTime(new Date(2024, 5, 10, 23, 40)));
afterEach(() => jest.useRealTimers());

test.each<[string, DateMode, Date | null]>([
  ['  ', 'date', null],
  ['9:05', 'time', new Date(2024, 5, 10, 9, 5)],
  ['09:05:59', 'time', new Date(2024, 5, 10, 9, 5)],
  ['2024-3-5', 'date', null],
  ['2024-03-05T7', 'datetime', new Date(2024, 2, 5, 7)],
  ['2024-02-30', 'date', new Date(2024, 2, 1)],
  ['2024-02-29', 'date', new Date(2024, 1, 29)],
])('%p as a %s', (text, mode, moment) => expect(fieldToDate(text, mode)).toEqual(moment));

test('a moment is written in the form of its field', () => {
  const moment = new Date(2024, 2, 5, 7, 4);
  expect((['date', 'time', 'datetime'] as const).map((mode) => dateToField(moment, mode))).toEqual([
    '2024-03-05',
    '07:04',
    '2024-03-05 07:04',
  ]);
});

test.each<[string, DateMode, number, string | null]>([
  ['2024-03-05 07:04', 'datetime', 2024, 'Tue 5 Mar, 7:04 am'],
  ['2024-03-05 07:04', 'datetime', 2025, 'Tue 5 Mar 2024, 7:04 am'],
  ['12:30', 'time', 2024, '12:30 pm'],
  ['00:15', 'time', 2024, '12:15 am'],
  ['soon', 'date', 2024, null],
])('%p as a %s in %p reads %p', (text, mode, year, label) =>
  expect(fieldLabel(text, mode, new Date(year, 0, 1))).toBe(label),
);

test('an empty field opens at a useful moment', () => {
  expect(pickerStart('', 'time')).toEqual(new Date(2024, 5, 10, 9));
  expect(pickerStart('', 'date')).toEqual(new Date(2024, 5, 11));
  jest.setSystemTime(new Date(2024, 5, 10, 10));
  expect(pickerStart('', 'datetime')).toEqual(new Date(2024, 5, 10, 11));
});

test('hours beyond the day run into the next one', () => {
  expect(fieldToDate('2024-03-05 25:00', 'datetime')).toEqual(new Date(2024, 2, 6, 1));
});
