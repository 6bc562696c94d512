import { endOfDayIn, phoneIn, readMoveList, unnamedDays } from './moveList';

test.each([
  ['098765 43210', '+919876543210'],
  ["'+91-98765-43210", '+919876543210'],
  ['919876543210', '+919876543210'],
  ['+65 9123 4567', '+6591234567'],
  ['0045 20 12 34 56', '+4520123456'],
  ['96599887766', '+96599887766'],
  // A digit is missing, or one too many: nobody could ever come with it.
  ['+91 98765 4321', null],
  ['98765 432210', null],
  ['9.88E+09', null],
])('the number %s is read as %s', (written, phone) => expect(phoneIn(written)).toBe(phone));

test('the last day of an export is found below its own heading, also with a time', () => {
  const [row] = readMoveList('Name,Mobile,Start date,End date\nAsha,9876543210,01/03/2027,31/03/2027 18:30');
  expect(endOfDayIn(row!.till)).toBe('2027-03-31T18:29:59.000Z');
});

const lastDays = (heads: string, ...rows: string[]) =>
  readMoveList([`Phone,${heads}`, ...rows.map((row) => `9876543210,${row}`)].join('\n')).map(
    ({ till }) => endOfDayIn(till)?.slice(0, 10) ?? till,
  );

test.each([
  ['Due date', '30/12/2027'],
  ['Valid thru', '30/12/2027'],
  ['Validity', '30/12/2027'],
  ['Renewal date', '30/12/2027'],
  ['Next payment', '12/30/2027'],
  ['Amount due,Due date', '₹499,30/12/2027'],
  ['Valid from,Valid till', '01/03/2027,30/12/2027'],
  ['valid_from,valid_to', '01/03/2027,30/12/2027'],
  ['Validity from,Validity to', '01/03/2027,30/12/2027'],
  ['Still coming?,Paid till', 'yes,30/12/2027'],
  ['Due date,Paid till', '30/11/2027,30/12/2027'],
  ['Joined on,end_date', '30/11/2020,30/12/2027'],
  ['Starts,अंतिम तिथि', '30/11/2027,30/12/2027'],
  ['StartDate,EndDate', '30/11/2027,30/12/2027'],
  ['Next billing date', '30/12/2027'],
  ['शुरू,समाप्ति', '30/11/2026,30/12/2027'],
  ['जमा की तारीख,आख़िरी तारीख़', '30/11/2026,30/12/2027'],
  ['अगली फ़ीस', '30/12/2027'],
])('the last paid day is found under "%s"', (heads, row) =>
  expect(lastDays(heads, row)).toEqual(['2027-12-30']),
);

test('no day is guessed where none is told, and one that nobody can read is named', () => {
  expect(lastDays('Birthday,Amount due', '12/05/90,499')).toEqual(['']);
  // It would open the paid group to everybody until their exam.
  expect(lastDays('Exam date', '15/3/2027')).toEqual(['']);
  expect(readMoveList('\n')).toEqual([]);
  expect(lastDays('Paid till,Due date', 'soon,30/12/2027')).toEqual(['soon']);
});

test.each([
  ['month first', ['12/5/2027', '6/30/2027', '11/12/2027'], ['2027-12-05', '2027-06-30', '2027-11-12']],
  ['day first', ['12/5/2027', '31/3/2027'], ['2027-05-12', '2027-03-31']],
  ['no number above 12', ['12/5/2027', '2027-03-31'], ['2027-05-12', '2027-03-31']],
  ['both ways', ['12/5/2027', '6/30/2027', '31/3/2027'], ['2027-05-12', '6/30/2027', '2027-03-31']],
  ['beside words', ['6/30/2027', '31-Mar-2027', 'soon'], ['2027-06-30', '2027-03-31', 'soon']],
])('all days of a list are read the same way: %s', (_, days, read) =>
  expect(lastDays('Paid till', ...days)).toEqual(read),
);

test.each([
  ['below another heading', 'Phone,Membership\n9876543210,30/12/2099', { line: 1, value: 'Membership' }],
  ['without a heading', 'Asha,9876543210,30/12/2099', { line: 1, value: '30/12/2099' }],
  ['that are over', 'Phone,Birthday\n9876543210,12/05/1990', null],
  ['below their heading', 'Phone,Exam date,Paid till\n9876543210,30/12/2099,30/11/2099', null],
])('whoever lists days %s hears whether they count', (_, list, told) =>
  expect(unnamedDays(list)).toEqual(told),
);
