/*
 * Checks the link helpers as a chain of pure functions: addresses from outside become app routes,
 * item routes are read back into their parts, and items become share links and pages. The tables
 * pair an input with the exact string expected, so a change in escaping, in the order of query
 * parts or in the handling of a trailing slash shows up here.
 */
import { appPathFor } from './appPathFor';
import { toAppHref } from './followLink';
import { clipboardRoute, ownLinkPath, referrerRoute } from './foundLinks';
import { linkedItemOf } from './itemPath';
import { itemShareUrl } from './itemShareUrl';
import { sharedItemLanding, sharedItemRoute } from './sharedItemRoute';

const WEB = 'https://zelmora.test';

// Null means that the address has no page in the app and the caller falls back. The escaped id
// "a%20b" comes out escaped once, not twice, while the broken escape "50%" is kept as text and
// becomes "50%25". An empty ref is dropped.
test.each([
  ['/j/ab12/', '/join/ab12'],
  [`${WEB}/j/ab12?group=g7`, '/join/ab12?group=g7'],
  ['/s/Ab3dE', '/s/Ab3dE'],
  ['/s/abcd', null],
  ['/s/abcdefgh', null],
  ['/s/ab-12', null],
  ['/@riverside?x=1', '/discover/riverside'],
  ['/@discover', '/discover/discover'],
  ['/riverside', null],
  ['/riverside/events/e1', '/open/event/e1?handle=riverside'],
  ['/riverside/courses/c1', null],
  ['/riverside/Course/c1', null],
  ['/discover/course/c1', null],
  ['/Community/course/c1', null],
  ['/@riverside/course/a%20b?utm=x&ref=r%201', '/open/course/a%20b?handle=riverside&ref=r+1'],
  ['/riverside/course/50%?ref=', '/open/course/50%25?handle=riverside'],
  ['zelmora://open/course/c1', null],
  ['https://', null],
])('%s opens %s', (address, route) => expect(appPathFor(address)).toBe(route));

// The id comes back decoded, the fragment is cut off, and a ref that the query lacks reads as null
// rather than undefined.
test('an item route is read back', () => {
  expect(linkedItemOf('/open/course/a%20b?handle=riverside#top')).toEqual({
    slug: 'course',
    id: 'a b',
    handle: 'riverside',
    ref: null,
  });
  expect(linkedItemOf('/open/planet/a')).toBeNull();
  expect(linkedItemOf(undefined)).toBeNull();
});

// Only a course whose title survives in Latin letters and digits is named by it; Hindi letters or
// a plus sign fall back to the id. Fifty-nine letters and " b" make a slug of 61 characters, the
// cut at 60 leaves a hyphen at the end, and that goes too.
test.each([
  ['course', 'Crème brûlée: 5 easy steps!', `${WEB}/tadka/course/creme-brulee-5-easy-steps?ref=r%2F1`],
  ['course', 'Class 10 गणित', `${WEB}/tadka/course/i%201?ref=r%2F1`],
  ['course', 'C++', `${WEB}/tadka/course/i%201?ref=r%2F1`],
  ['course', `${'a'.repeat(59)} b`, `${WEB}/tadka/course/${'a'.repeat(59)}?ref=r%2F1`],
  ['event', 'Sunday run', `${WEB}/tadka/event/i%201?ref=r%2F1`],
])('the link of a %s named %s', (slug, title, url) =>
  expect(itemShareUrl({ webUrl: `${WEB}//`, handle: '@tadka', slug, id: 'i 1', title, ref: 'r/1' })).toBe(
    url,
  ),
);

// The doubly escaped link loses one layer when its query is parsed and the other when its value is
// read in turn. An invite gives null because only item routes count.
test.each([
  [`utm_source=share&link=${encodeURIComponent(`${WEB}/riverside/event/e1`)}`, 'event/e1'],
  [`link=${encodeURIComponent(encodeURIComponent(`${WEB}/riverside/event/e1`))}`, 'event/e1'],
  ['utm_source=store&utm_medium=organic', null],
  ['link=%2Fj%2FAB12', null],
])('a store that says %s leads to %s', (text, item) =>
  expect(referrerRoute(text)).toBe(item && `/open/${item}?handle=riverside`),
);

test('the clipboard gives the first item link of our own site, and no invite', () => {
  const copied = `https://other.test/a/event/e0 "https://www.zelmora.test/riverside/event/e1" ${WEB}/riverside/event/e2`;
  expect(clipboardRoute(copied, WEB)).toBe('/open/event/e1?handle=riverside');
  expect(clipboardRoute(`Join us ${WEB}/j/AB12`, WEB)).toBeNull();
  expect(ownLinkPath(`${WEB}/me/orders/`, WEB)).toBe('/me/orders');
  expect(ownLinkPath('https://www.zelmora.test/me/orders', WEB)).toBeNull();
});

test.each([
  ['open', false, 'open'],
  ['none', true, 'item-page'],
  ['join', true, 'auto-join'],
  ['buy', false, 'item-page'],
] as const)('%s in a community that is free (%s) lands at %s', (action, isFree, landing) =>
  expect(sharedItemLanding({ viewer: { action }, community: { isFree } })).toBe(landing),
);

// A post is added to its group's path, the course falls back to its page pattern because
// "/learn/x" is no app path, and the reel, which has no such pattern, keeps its path.
test.each([
  ['post', '/community/c1/groups/g1', '/community/c1/groups/g1/post/i%201'],
  ['event', '/community/c1/events/e1', '/community/c1/events/e1'],
  [
    'course',
    '/learn/x',
    { pathname: '/(app)/community/[id]/courses/[courseId]', params: { id: 'c1', courseId: 'i 1' } },
  ],
  ['reel', '/elsewhere', '/elsewhere'],
])('a shared %s opens its own page', (slug, appPath, route) =>
  expect(sharedItemRoute({ slug, id: 'i 1', appPath, community: { id: 'c1' } })).toEqual(route),
);

test('a link of a notification finds its community', () => {
  expect(toAppHref('/events/e1', 'c1')).toBe('/community/c1/events/e1');
  expect(toAppHref('/me/orders', 'c1')).toBe('/me/orders');
  expect(toAppHref('/groups/g1/messages/m1', 'c1')).toBe('/community/c1/groups/g1/post/m1');
  // The post page is found without a community id too, as the link already names its community.
  expect(toAppHref('/community/c1/groups/g1/messages/m1')).toBe('/community/c1/groups/g1/post/m1');
  expect(toAppHref('/j/AB12')).toBe('/join/AB12');
});
