/*
 * Runs four link readers over tables of addresses, each with the value it must give, or null where
 * the reader must decline. Nothing is kept from one row to the next. The last test goes through
 * cardLinkOf, which asks several readers in turn, so it checks their order as well.
 */
import { ownPageOf } from '@/auth/links/ownPageOf';
import { samplePost } from '@/features/gallery/samplePosts';

import { hubLinkOf } from './hubLinkOf';
import { cardLinkOf } from './linkBody';
import { v7aLinkOf } from './v7aLinkOf';

const id = '0a1b2c3d-0000-4000-8000-123456789abc';
const base = 'https://web.test';

// The rows leave out the url, which hubLinkOf hands back as it came; the spread adds it, and a
// null row stays null.
test.each([
  ['https://zelmora.app/s/aB3xY', { kind: 'short', code: 'aB3xY' }],
  ['https://www.ZELMORA.app/s/aB3xY/', { kind: 'short', code: 'aB3xY' }],
  ['https://web.test/communities/c1/dm', { kind: 'paidChat', communityId: 'c1' }],
  ['https://zelmora.app/@asha/batch/b1', { kind: 'batch', id: 'b1' }],
  ['https://zelmora.app/asha/style/s1', { kind: 'madeToOrder', id: 's1' }],
  ['https://zelmora.app/s/aB3', null],
  ['https://zelmora.app.evil.in/s/aB3xY', null],
  ['not a link', null],
])('%s', (url, link) => expect(hubLinkOf(url, base)).toEqual(link && { ...link, url }));

test.each([
  [`https://zelmora.app/@asha/tests/${id}`, { slug: 'tests', id }],
  [`https://zelmora.app/asha/course/${id}`, null],
  [`https://elsewhere.in/asha/task/${id}`, null],
  [null, null],
])('%s', (url, link) => expect(v7aLinkOf(url)).toEqual(link));

// The query has to survive the move to a path in the app, as group=g7 does.
test.each([
  ['https://zelmora.app/j/ab12?group=g7', '/join/ab12?group=g7'],
  ['https://web.test/riverside', '/discover/riverside'],
  ['https://web.test/discover/riverside', '/discover/riverside'],
  [
    'https://zelmora.app/community/c1/groups/g1/post/p1?comment=x',
    '/community/c1/groups/g1/post/p1?comment=x',
  ],
  ['https://zelmora.app', null],
  ['https://zelmora.app/help', null],
  ['https://elsewhere.in/j/ab12', null],
])('%s opens %s in the app', (url, page) => expect(ownPageOf(url, base)).toBe(page));

test('a link to a reel leads to the reel, not to its community', () => {
  const linkOf = (query: string) =>
    cardLinkOf(samplePost('asha', `Look: https://zelmora.app/Riverside${query}`), 'chat');
  // With reel, the handle comes back in lower case; with another query the address stays a plain
  // handle, in the case it was typed.
  expect(linkOf('?reel=r1')).toMatchObject({ item: { slug: 'reel', id: 'r1', handle: 'riverside' } });
  expect(linkOf('?ref=r1')).toMatchObject({ parsed: { t: 'handle', handle: 'Riverside' } });
});
