/*
 * Checks how typed or pasted text becomes a stored link, which links a meeting accepts, and how
 * number fields filter what is typed.
 */
import { countChange, toCount } from '../fields/digits';
import { isWebLink, linkToSave, meetingLinkProblem, normalizeLink } from './webLinks';

// With more than two words, a link with a slash wins: "7.pm" passes as a host too, yet
// zoom.us/j/81 is taken. If no word is a link by itself, all are joined, which mends "shop.
// example .com".
test.each([
  ['shop.example.com/x y', 'https://shop.example.com/xy'],
  ['shop. example .com', 'https://shop.example.com'],
  ['https://zoom.us/j/81?pwd=aBc Meeting ID: 81 Passcode: 43', 'https://zoom.us/j/81?pwd=aBc'],
  ['Monday 7.pm at https://zoom.us/j/81, be there', 'https://zoom.us/j/81'],
  ['Monday 7.pm at zoom.us/j/81', 'https://zoom.us/j/81'],
  ['लिंक यह है: <https://zoom.us/j/81>।', 'https://zoom.us/j/81'],
  ['//Example.in', 'https://Example.in'],
  ['HTTP://a.co:8080?q=1', 'HTTP://a.co:8080?q=1'],
  ['localhost:3000', 'https://localhost:3000'],
  ['ftp://a.com', null],
  ['mailto:me@a.com', null],
  ['me@a.com', null],
  ['1.2.3.4', null],
  ['a..com', null],
  ['a.com.', null],
  ['my_shop.com', null],
  ['दुकान.com', null],
  ['a.com:123456', null],
  ['javascript:alert(1)', null],
  ['shop', null],
  ['  ', null],
])('%p is stored as %p', (typed, stored) => expect(linkToSave(typed)).toBe(stored));

// An address without a scheme gets https, so "a.in/x" passes while a written-out http is refused.
test('a meeting needs a secure link', () => {
  expect(['', 'shop', 'http://a.in', 'a.in/x', 'HTTPS://a.in'].map(meetingLinkProblem)).toEqual([
    'empty',
    'bad',
    'http',
    null,
    null,
  ]);
  expect(normalizeLink(null)).toBe('');
  expect(isWebLink('ftp://a.com')).toBe(false);
});

// The Devanagari digit is dropped between "12a" and "4", and alone it counts as no number.
test('counts take the digits 0 to 9 alone', () => {
  expect(['1,200', '007', '५', null].map(toCount)).toEqual([1200, 7, null, null]);
  const change = jest.fn();
  countChange('number-pad', change)?.('12a३4');
  countChange('decimal-pad', change)?.('1.5');
  expect(change.mock.calls).toEqual([['124'], ['1.5']]);
});
