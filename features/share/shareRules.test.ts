/*
 * Checks which things may be shared and what their share requests contain. The post rows start
 * from one shareable post, channel and community; each later row changes a single field, so a
 * failing row names the rule that broke.
 */
import type { Community } from '@/contract/community';
import type { Group } from '@/contract/group';
import type { GroupMessage } from '@/contract/groupMessage';

import { isShareable } from './isShareable';
import { itemShareRequest, memberPostShare, savedShareInput } from './itemShareRequest';
import { postShareSlug } from './postShareSlug';

// The status may also be null or a plain boolean. The kind 'constructor' is here because plain
// objects inherit a property of that name, which a careless lookup by kind would find.
test.each([
  ['batch', 'full', true],
  ['tournament', 'closed', true],
  ['course', 'draft', false],
  ['program', 'archived', true],
  ['program', 'draft', false],
  ['course', null, false],
  ['course', true, true],
  ['constructor', 'open', true],
] as const)('a %s that is %s: %s', (kind, status, expected) => {
  expect(isShareable(kind, status)).toBe(expected);
});

const now = Date.parse('2026-03-15T06:00:00Z');
/**
 * Counts from the fixed now: at(-1) is 05:59 UTC, at(1) is 06:01.
 */
const at = (minutes: number) => new Date(now + minutes * 60_000).toISOString();
const post = { kind: 'text', author: { isStaff: true }, publishedAt: at(-1) } as GroupMessage;
const channel = { type: 'broadcast', joinMode: 'open', settings: {} } as Group;
const listed = { listedInSearch: true } as Community;

// One minute ahead is already too early, and an expiresAt equal to now counts as ended.
test.each<[string, Partial<GroupMessage>, Partial<Group>, 'post' | 'job' | null]>([
  ['a post of an open channel', {}, {}, 'post'],
  ['a job', { kind: 'job_alert' }, {}, 'job'],
  ['a poll', { kind: 'poll' }, {}, null],
  ['a post of tomorrow', { publishedAt: at(1) }, {}, null],
  ['a post that ends now', { expiresAt: at(0) }, {}, null],
  ['a comment', { parentId: 'p' }, {}, null],
  ['a held post', { moderationStatus: 'held' }, {}, null],
  ['a post of a paid channel', {}, { price: { pricePaise: 100 } }, null],
  [
    'a post that may not be copied',
    {},
    { settings: { copyForwardEnabled: false } as Group['settings'] },
    null,
  ],
])('the page of %s', (_, message, group, slug) => {
  expect(postShareSlug({ ...post, ...message }, { ...channel, ...group }, listed, now)).toBe(slug);
});

// Neither the trailing slash nor the @ may reach the link. 'Être prêt: 5K!' becomes etre-pret-5k,
// a Hindi title gives way to the id c1, and the slug 'post' brings no item record.
test('an item is shared by its link, with the platform’s record where there is one', () => {
  const told = { webUrl: 'https://zelmora.app/', handle: '@riverside', message: 'm', itemKind: 'item' };
  const course = { slug: 'course', id: 'c1', title: 'Être prêt: 5K!' };
  expect(itemShareRequest({ ...told, share: course, ref: 'A&B' })).toMatchObject({
    url: 'https://zelmora.app/riverside/course/etre-pret-5k?ref=A%26B',
    kind: 'item',
    item: { slug: 'course', id: 'c1' },
  });
  expect(itemShareRequest({ ...told, share: { ...course, title: 'दौड़' } }).url).toMatch(/course\/c1$/);
  expect(itemShareRequest({ ...told, share: { ...course, slug: 'post' } })).not.toHaveProperty('item');
});

// A saved consult goes out under its community's id 'c' instead of its own 'x', and gives null
// without one. A post is titled by its first line with words, or by the label when blank.
test('what is saved or written is shared under a title of its own', () => {
  const consult = { kind: 'consult', id: 'x', title: 'Meera' };
  const titled = (title: string) => `Ask ${title}`;
  expect(savedShareInput({ ...consult, communityId: 'c' }, titled)).toEqual({
    slug: 'consult',
    id: 'c',
    title: 'Ask Meera',
  });
  expect(savedShareInput(consult, titled)).toBeNull();
  const labels = { post: 'post', message: (name: string) => `From ${name}` };
  const community = { name: 'Riverside', handle: 'riverside' };
  expect(memberPostShare({ body: ' \n ' }, community, labels).title).toBe('post');
  expect(memberPostShare({ body: '\nHello\nyou' }, community, labels).title).toBe('Hello');
});
