/*
 * Checks the chat list as plain data, without drawing it. Threads, groups and one direct chat are
 * built at the top, and list fills in default facts and a default choice, so a case names only
 * what it changes. The main table compares the keys of all entries in order, which covers
 * sections, sorting and limits together. The last two tables check the line under a group and the
 * splitting of its name.
 */
import type { InboxThreadItem } from '@/contract/directMessage';
import type { Group } from '@/contract/group';
import { splitGroupName } from '@/core/format/splitGroupName';
import { sampleCommunities, sampleGroups } from '@/shell/gallery/sampleCommunities';
import { en } from '@/strings/en';

import { type ChatItem, dmItem, groupItem, memberItem } from '../ChatItem';
import { groupLine } from '../rows/groupLine';
import { chatEntries, type ChatsChoice, type ChatsFacts } from './chatEntries';

/**
 * The inbox threads belong to mine and the direct chat to theirs; both have groups, so a choice of
 * community has something to leave out.
 */
const [mine, theirs] = [sampleCommunities[0]!, sampleCommunities[1]!];
const at = '2026-01-05T10:00:00Z';
const groupOf = (more: Partial<Group>): Group => ({ ...sampleGroups[0]!, ...more });

/**
 * A dueAt makes the thread a paid question of 20 credits that lapses at that hour on the day after
 * its message; without one there is no open question. A thread that is not answered is waiting.
 */
function member(id: string, { unread = false, answered = false, dueAt = '' }) {
  const thread: InboxThreadItem = {
    id,
    communityId: mine.id,
    member: { membershipId: id, displayName: null, alias: id, avatarKey: null },
    unread,
    waiting: !answered,
    lastMessageAt: at,
    lastMessage: { body: 'Hello', kind: 'free', fromCreator: answered, createdAt: at },
    openPriority: dueAt
      ? { messageId: id, creditsSpent: 20, replyWindowEndsAt: `2026-01-06T${dueAt}Z` }
      : null,
  };
  return memberItem(thread, sampleCommunities);
}

const creator = { displayName: 'Meera', avatarKey: null };
const dm = dmItem({ threadId: 'dm', community: theirs, creator, lastMessageAt: at, unreadCount: 0 }, []);
const said = { lastMessagePreview: 'At six', lastMessageAuthor: 'Imran', lastMessageFromMe: false };
const groups = [
  groupItem(theirs, groupOf({ id: 'crew', unreadCount: 2, ...said })),
  groupItem(mine, groupOf({ id: 'own', unreadCount: 0, lastMessagePreview: null })),
  groupItem(theirs, groupOf({ id: 'tea', unreadCount: 3 })),
];
/**
 * The deadlines stand out of order, 14:00 before 11:00, so p1, p2, p3 in the expected keys can
 * only come from sorting.
 */
const inbox = [
  member('p4', { dueAt: '14:00' }),
  member('p1', { dueAt: '11:00', unread: true }),
  member('p3', { dueAt: '13:00' }),
  member('p2', { dueAt: '12:00' }),
  member('new', { unread: true }),
  member('done', { answered: true }),
];

/**
 * Both hasInbox and older.hasMore follow from whether live has a member thread. The archived
 * question is due at 10:00, before all others, so it leads the paid rows wherever archived chats
 * are let in.
 */
const list = (live: ChatItem[], choice: Partial<ChatsChoice> = {}, facts: Partial<ChatsFacts> = {}) =>
  chatEntries(
    {
      live,
      archived: [member('old', { dueAt: '10:00' })],
      hasInbox: live.some(({ kind }) => kind === 'member'),
      totals: { open: 7, paidPaise: 14_000 },
      older: { hasMore: live.some(({ kind }) => kind === 'member'), loading: false },
      isWhole: true,
      ...facts,
    },
    { view: 'chats', filter: 'all', communityId: null, ...choice },
    en,
  );
const everything = [...inbox, dm, ...groups];

// In the first case p4 is missing, as the paid card stops at three rows. Under paid the archived
// question joins and nothing is cut. The overview of communities ignores the unread filter, so
// mine stays in it with nothing unread. A choice that fits no chat leaves a single note.
test.each<[Partial<ChatsChoice>, string]>([
  [{}, 'h:paid m:p1 m:p2 m:p3 see-paid h:members m:new m:done more h:creators d:dm h:ends archived drafts'],
  [{ filter: 'paid' }, 'h:paid m:old m:p1 m:p2 m:p3 m:p4 see-paid'],
  [{ filter: 'unread' }, 'h:paid m:p1 see-paid h:members m:new'],
  [{ filter: 'waiting' }, 'h:paid m:p1 m:p2 m:p3 see-paid h:members m:new'],
  [{ communityId: theirs.id }, 'h:creators d:dm'],
  [{ communityId: theirs.id, filter: 'unread' }, 'note'],
  [{ view: 'groups', filter: 'unread' }, `c:${theirs.id} c:${mine.id}`],
  [{ view: 'groups', communityId: theirs.id }, `h:${theirs.id} g:crew g:tea`],
  [{ view: 'groups', communityId: mine.id, filter: 'unread' }, 'note'],
])('a creator’s list under %j', (choice, keys) => {
  expect(list(everything, choice).map(({ key }) => key)).toEqual(keys.split(' '));
});

// Unfiltered, the head takes the totals: 7 questions and 14,000 paise, which is ₹140. Under unread
// only p1 passes, so the head says 1 and ₹20 while the line below the rows still speaks of 7.
test('the paid head counts every open question, and under a filter those that pass', () => {
  expect(list(everything)[0]).toMatchObject({
    title: '7 paid questions',
    line: expect.stringContaining('₹140'),
  });
  const [head, , seeAll] = list(everything, { filter: 'unread' });
  expect(head).toMatchObject({ title: '1 paid question', line: expect.stringContaining('₹20') });
  expect(seeAll).toMatchObject({ n: 7 });
});

// Groups alone lead to the groups view, and no chats at all lead to finding a community. The third
// case clears archived as well, because the row for archived chats would otherwise remain. The
// groups view has no such row.
test('an empty list leads on, but only when it is known to be empty', () => {
  expect(list(groups)[0]).toMatchObject({ t: 'empty', action: 'groups' });
  expect(list([])[0]).toMatchObject({ t: 'empty', action: 'find' });
  expect(list([], {}, { isWhole: false, archived: [] })).toEqual([]);
  expect(list([], { view: 'groups' }, { isWhole: false })).toEqual([]);
});

// Crew comes before tea in the input, so its message is the one quoted, and 2 and 3 unread add up
// to 5. A group without a message adds nothing after the count.
test('a community tells of its newest group and of all that is unread', () => {
  expect(list(groups, { view: 'groups' })).toMatchObject([
    { line: '2 groups · Imran: At six', unread: 5 },
    { line: '1 group', unread: 0 },
  ]);
});

// Member counts are shortened from 1000 on, with a decimal at 1540 and none at 12,400. The
// channels here show no count, and one's own message is signed You.
test.each<[Partial<Group>, string]>([
  [{ type: 'broadcast' }, 'Channel'],
  [{ memberCount: 999 }, 'Group · 999'],
  [{ memberCount: 1000 }, 'Group · 1k'],
  [{ memberCount: 1540 }, 'Group · 1.5k'],
  [{ memberCount: 12_400, ...said }, 'Group · 12k · Imran: At six'],
  [{ type: 'broadcast', ...said, lastMessageFromMe: true }, 'Channel · You: At six'],
])('the line of a group with %j', (more, line) => {
  expect(groupLine(groupOf({ type: 'public', lastMessagePreview: null, ...more }), en)).toBe(line);
});

// The first dot with spaces around it parts the name from the time, and later dots stay in the
// time. An empty time becomes null. Text with no name before the dot, or no spaces around it, is
// kept whole, outer spaces included.
test.each([
  [' Crew  ·  6 am · Mon ', 'Crew', '6 am · Mon'],
  ['Crew ·  ', 'Crew', null],
  [' · 6 am', ' · 6 am', null],
  ['Crew·6 am', 'Crew·6 am', null],
])('"%s" is split into name and time', (name, title, when) => {
  expect(splitGroupName(name)).toEqual({ title, when });
});
