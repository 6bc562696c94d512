import { endOfDayIn, phoneIn, readMoveList } from './moveList';

test.each([
  ['098765 43210', '+919876543210'],
  ["'+91-98765-43210", '+919876543210'],
  ['919876543210', '+919876543210'],
  ['+65 9123 4567', '+6591234567'],
  ['0045 20 12 34 56', '+4520123456'],
  // A digit is missing: nobody could ever come with it.
  ['+91 98765 4321', null],
  ['9.88E+09', null],
])('the number %s is read as %s', (written, phone) => expect(phoneIn(written)).toBe(phone));

test('the last day of an export is found below its own heading, also with a time', () => {
  const [row] = readMoveList('Name,Mobile,Start date,End date\nAsha,9876543210,01/03/2027,31/03/2027 18:30');
  expect(endOfDayIn(row!.till)).toBe('2027-03-31T18:29:59.000Z');
});
