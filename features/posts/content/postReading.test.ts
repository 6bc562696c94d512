/*
 * Table-driven checks of the pure functions that turn a post into words, links and looks: the
 * lead-in, the address and its preview, the author, the quote and whether a post stands out. Small
 * builders fill in a member and a post, so a row names just the fields that matter to it. The
 * expected words are English because the strings are loaded for 'en'.
 */
import type { GroupMessage, MessageAuthor } from '@/contract/groupMessage';
import { stringsFor } from '@/strings/stringsFor';

import { isCreatorRunPost } from './isCreatorRunPost';
import { leadInOf } from './leadInOf';
import { addressIn, linkPreviewOf, wordsBeside } from '@/features/cards/links/postLink';
import { quoteWordsOf } from './quoteWordsOf';
import { chatAuthorOf } from '../author/useChatAuthor';

// The label pattern takes 4 to 40 characters: one capital, 2 to 38 in the middle, one capital. So
// 40 letters pass and 41 fail, as does the three-letter TIP. A digit breaks the label, and the
// dash needs white space on both sides, which '-x' lacks. The extra before a colon holds at most
// 20 characters, so 21 stay in the rest.
test.each([
  ['NEWS — Markets open late', { label: 'News', extra: null, rest: 'Markets open late' }],
  ['  Q & A — Ask me ', { label: 'Q & a', extra: null, rest: 'Ask me' }],
  ['MARKET WATCH - NIFTY: up 2% today', { label: 'Market watch', extra: 'NIFTY', rest: 'up 2% today' }],
  [`TIPS — ${'x'.repeat(21)}: y`, { label: 'Tips', extra: null, rest: `${'x'.repeat(21)}: y` }],
  [`${'A'.repeat(40)} – b`, { label: `A${'a'.repeat(39)}`, extra: null, rest: 'b' }],
  [`${'A'.repeat(41)} – b`, null],
  ['TIP — Read this', null],
  ['TOP 5 — Picks', null],
  ['NEW FEATURE -x', null],
  [null, null],
])('the lead-in of %j', (text, read) => expect(leadInOf(text)).toEqual(read));

// The first address wins, and closing marks such as '!?', a bracket or a curly quote are not part
// of it. The case of the scheme is kept; a bare 'a.in' without a scheme is no address.
test.each([
  ['See https://a.in/x!? and https://b.in', 'https://a.in/x'],
  ['(HTTPS://a.in/x)', 'HTTPS://a.in/x'],
  ['“https://a.in/x”। फिर', 'https://a.in/x'],
  ['a.in', null],
])('the address in %j', (text, address) => expect(addressIn(text)).toBe(address));

test('an address at the end of a text is not written twice', () => {
  expect(wordsBeside('Read this: https://a.in', 'https://a.in')).toBe('Read this:');
  expect(wordsBeside('https://a.in is good', 'https://a.in')).toBe('https://a.in is good');
});

test('a link card needs an address and a site', () => {
  // A title that is not a string becomes null instead of spoiling the card.
  expect(linkPreviewOf({ link: { url: 'https://a.in', site: 'a.in', title: 4 } })).toEqual({
    url: 'https://a.in',
    site: 'a.in',
    title: null,
    imageUrl: null,
  });
  expect(linkPreviewOf({ link: { url: 'https://a.in' } })).toBeNull();
});

/**
 * The overrides are spread last, so they win over these defaults.
 */
const person = (more: Partial<MessageAuthor>): MessageAuthor => ({
  membershipId: 'm1',
  alias: 'Kabir',
  displayName: null,
  isStaff: false,
  staffRole: null,
  isMe: false,
  verified: false,
  ...more,
});
const creator = person({ isStaff: true, displayName: 'Asha Rao' });
/**
 * The cast lets the fixture leave out fields of GroupMessage that these checks do not set.
 */
const post = (more: Partial<GroupMessage>) =>
  ({
    kind: 'media',
    body: null,
    attachments: [],
    payload: null,
    poll: null,
    author: creator,
    ...more,
  }) as GroupMessage;
const photo = { kind: 'image', assetId: 'a' } as const;

// One video among the photos is enough to fail, and so is an outside link beside a photo. A
// moderator is staff too, but has a staffRole, which the creator here lacks.
test.each([
  ['photos of the creator', post({ attachments: [photo, photo] }), true],
  ['a photo and a video', post({ attachments: [photo, { kind: 'video', assetId: 'b' }] }), false],
  ['a link into the app', post({ kind: 'text', body: 'Join: https://zelmora.app/s/aB3xY' }), true],
  ['a link elsewhere', post({ attachments: [photo], body: 'https://a.in' }), false],
  ['words alone', post({ kind: 'text', body: 'Hello' }), false],
  [
    'photos of a moderator',
    post({ attachments: [photo], author: person({ isStaff: true, staffRole: 'moderator' }) }),
    false,
  ],
])('%s: a post of the creator that stands out, %s', (_, one, stands) =>
  expect(isCreatorRunPost(one)).toBe(stands),
);

const strings = stringsFor('en');

// toMatchObject compares just the listed fields. Without a membershipId the seed is the alias.
test.each([
  ['the creator, to themselves', { ...creator, isMe: true }, { mine: false, creator: true, role: null }],
  ['a moderator', person({ isStaff: true, staffRole: 'moderator' }), { creator: false, role: 'Moderator' }],
  ['a member without a name', person({ membershipId: null }), { plain: true, name: 'Kabir', seed: 'Kabir' }],
])('%s', (_, author, look) => expect(chatAuthorOf(author, strings)).toMatchObject(look));

// A blank body falls through to the attachments, where a video outranks a file even when the file
// comes first.
test.each([
  [
    post({
      body: ' \n ',
      attachments: [
        { kind: 'file', assetId: 'a' },
        { kind: 'video', assetId: 'b' },
      ],
    }),
    'Video',
  ],
  [post({ body: '\nFirst\nsecond' }), 'First'],
  [post({ poll: { question: '' } as GroupMessage['poll'] }), 'Poll'],
  [undefined, 'Post'],
  [post({ kind: 'topic', body: null, payload: { title: 'Shoes' } }), 'Shoes'],
])('a quoted post', (one, words) => expect(quoteWordsOf(one, strings)).toBe(words));
