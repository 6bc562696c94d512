/*
 * Checks the form's pure functions: what counts as a change, which problem is named first, and
 * which years are accepted. Each case starts from the same valid account and page and alters a few
 * fields.
 */
import {
  type AccountFields,
  accountChange,
  type PageFields,
  pageChange,
  problemOf,
  yearOf,
} from './profileForm';

const own: AccountFields = { name: 'Meera', email: '', city: 'Pune', cityPublic: true, bio: '' };
const page: PageFields = {
  handle: 'meera',
  bio: 'Runs',
  since: '2014',
  qualifications: ['B.Ed.'],
  links: [
    { kind: 'website', label: 'Maps', value: 'http://maps.example/a', free: true },
    { kind: 'instagram', label: '', value: 'meera.runs', free: false },
  ],
};

const names = { instagram: 'Instagram' };

test('only what was changed is sent; a blank handle leaves the stored one alone', () => {
  // Spaces around the email are trimmed, and a blank city becomes null, which clears it.
  expect(accountChange(own, { ...own, email: ' a@b.in ', city: ' ' })).toEqual({
    email: 'a@b.in',
    profileCity: null,
  });
  expect(pageChange(page, { ...page, handle: '' }, names)).toEqual({});
  // The leading @ is dropped. A blank bio is an empty string for a page, where an account's would
  // be null.
  expect(pageChange(page, { ...page, handle: '@meera.runs', bio: ' ' }, names)).toEqual({
    handle: 'meera.runs',
    bio: '',
  });
  const [site, gram] = page.links;
  const empty = { kind: 'x', label: '', value: ' ', free: false } as const;
  // A link row left blank is no change at all.
  expect(pageChange(page, { ...page, links: [site!, gram!, empty] }, names)).toEqual({});
  expect(pageChange(page, { ...page, links: [site!] }, names).links).toMatchObject([
    { url: 'http://maps.example/a' },
  ]);
});

// Rows with two faults pin the order: a blank name is told before a bad email, a bad year before a
// bad link.
test.each([
  ['name', { name: ' ', email: 'x' }, {}],
  ['email', { email: 'me@home' }, { since: '12' }],
  ['since', {}, { since: '2999', links: [{ kind: 'x', label: '', value: 'a b', free: false }] }],
  ['links', {}, { links: [{ kind: 'x', label: '', value: 'a b', free: false }] }],
  [null, { email: 'me@home.in' }, { since: '' }],
] as [string | null, Partial<AccountFields>, Partial<PageFields>][])(
  'first of all: %s',
  (problem, mine, pages) => {
    expect(problemOf({ ...own, ...mine }, { ...page, ...pages })).toBe(problem);
  },
);

test('nobody started before 1940 or in a year to come', () => {
  // Undefined means a bad year, null a field left blank; the fixed clock makes 2026 the last year
  // allowed.
  expect(
    ['1939', '1940', '2026', '2027', 'abcd', ' '].map((year) => yearOf(year, new Date('2026-05-05'))),
  ).toEqual([undefined, 1940, 2026, undefined, undefined, null]);
});
