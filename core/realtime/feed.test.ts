import { QueryClient, type QueryKey } from '@tanstack/react-query';
import type { Group } from '@/contract/group';
import type { GroupMessage, MessagePoll } from '@/contract/groupMessage';
import type { WallPhoto } from '@/contract/photoWall';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { screenReads } from '@/core/api/screenReads';
import { appendItem, findItem } from '@/core/cache/listEdits';
import { readAgainAfresh } from '@/core/cache/readAgainAfresh';
import { applyCommentEvent } from './applyCommentEvent';
import { applyGroupEvent } from './applyGroupEvent';
import { applyGroupListEvent } from './applyGroupListEvent';
import { changeGroupUnread } from './changeGroupUnread';
import { untouchedPost } from './untouchedPost';
import { applyVote, feedRowKey, toggleReaction } from './postEdits';
import { alertsKey } from '@/core/queries/alertPosts';
import { photoWallKey } from '@/core/queries/photoWall';
import { feedPostsQueryKey } from '@/core/queries/channelPosts';
import {
  commentsKey,
  feedKey,
  groupsKey,
  myCommunitiesKey,
  myGroupsKey,
  postThreadKey,
} from '@/core/queries/keys';

const me = 'membership-me';

const post = (id: string, fields: Partial<GroupMessage> = {}): GroupMessage => ({
  ...untouchedPost,
  id,
  groupId: 'g',
  kind: 'text',
  body: id,
  attachments: [],
  author: {
    membershipId: 'membership-other',
    alias: 'Asha',
    displayName: null,
    isStaff: false,
    staffRole: null,
    isMe: false,
    verified: false,
  },
  publishedAt: '2026-01-05T08:00:00.000Z',
  createdAt: '2026-01-05T08:00:00.000Z',
  ...fields,
});
const mine = (id: string, fields: Partial<GroupMessage> = {}) =>
  post(id, { ...fields, author: { ...post(id).author, membershipId: me } });

function feedOf(...messages: GroupMessage[]) {
  const client = new QueryClient();
  const pages = [{ messages, pinned: [], scheduled: [] }, { messages: [post('old')] }];
  client.setQueryData(feedKey('g'), { pages, pageParams: [undefined, 'x'] });
  const first = () => client.getQueryData(feedKey('g'))!.pages[0]!;
  return {
    client,
    first,
    row: (id: string) => findItem<GroupMessage>(client, feedKey('g'), id),
    /** Parsed anew each time, as it comes from the socket. */
    tell: (event: RealtimeEvent) => applyGroupEvent(client, 'g', { ...event }, me),
  };
}

test('my sent message settles in place, whichever of answer and event comes first', () => {
  const waiting = [
    mine('sending-2-2', { body: 'hi', sending: true }),
    mine('sending-1-1', { body: 'hi', sending: true }),
  ];
  const { first, tell } = feedOf(...waiting);
  tell({ type: 'message.created', message: mine('m1', { body: 'hi' }) });
  tell({ type: 'message.created', message: mine('m1', { body: 'hi' }) });
  expect(first().messages.map(feedRowKey)).toEqual(['sending-2-2', 'sending-1-1']);
  expect(first().messages[1]).toMatchObject({ id: 'm1', author: { isMe: true } });

  tell({ type: 'message.created', message: mine('m2', { body: 'hi, trimmed' }) });
  tell({ type: 'message.created', message: post('m3', { body: 'hi' }) });
  expect(first().messages.map(({ id }) => id)).toEqual(['m3', 'm2', 'sending-2-2', 'm1']);
});

test('late news of a message that many others have pushed to an older page does not bring it back', () => {
  const at = (second: number) => ({ publishedAt: `2026-01-05T08:00:${second}.000Z` });
  const { client, first, tell } = feedOf(post('new', at(40)), post('end', at(30)));
  client.setQueryData(feedKey('g'), (feed) => ({
    ...feed!,
    pages: [{ ...feed!.pages[0]!, nextBefore: 'end' }, { messages: [post('older', at(20))] }],
  }));
  for (const message of [post('older', at(20)), post('unread', at(15)), post('between', at(35))])
    tell({ type: 'message.created', message });
  expect(first().messages.map(({ id }) => id)).toEqual(['between', 'new', 'end']);
});

test('comments and reactions of others are counted once, mine were counted at the tap', () => {
  const { row, tell, client } = feedOf(
    post('a', { reactions: [{ emoji: '🔥', count: 1 }], reactionCount: 1 }),
  );
  const comment: RealtimeEvent = { type: 'message.created', message: post('c', { parentId: 'a' }) };
  applyGroupEvent(client, 'g', comment, me);
  applyGroupEvent(client, 'g', comment, me);
  tell({ type: 'message.created', message: mine('c2', { parentId: 'a' }) });
  expect(row('a')?.commentCount).toBe(1);
  for (let times = 0; times < 2; times++) tell({ type: 'message.deleted', messageId: 'c', parentId: 'a' });
  expect(row('a')?.commentCount).toBe(0);

  const reaction = { type: 'reaction.changed', messageId: 'a', emoji: '🔥', added: false } as const;
  tell({ ...reaction, membershipId: me });
  expect(row('a')?.reactions).toHaveLength(1);
  for (let times = 0; times < 2; times++) tell({ ...reaction, membershipId: 'membership-other' });
  expect(row('a')).toMatchObject({ reactions: [], reactionCount: 0 });
});

test('pins, edits, votes and deletions reach every list that shows the post', () => {
  const poll = { id: 'p', counts: [1, 0], myVotes: [0], multiple: false } as unknown as MessagePoll;
  const replyTo = { id: 'a', name: 'Asha', snippet: 'My number is 98470 55001', deleted: false };
  const { first, row, tell } = feedOf(post('a', { poll }), post('b', { replyToId: 'a', replyTo }));
  for (let times = 0; times < 2; times++) tell({ type: 'pin.changed', messageId: 'old', pinned: true });
  expect(first().pinned).toEqual([expect.objectContaining({ id: 'old', pinKind: 'manual' })]);
  tell({ type: 'message.updated', message: post('old', { body: 'new words', commentCount: 9 }) });
  expect(first().pinned?.[0]).toMatchObject({ body: 'new words', commentCount: 0 });
  tell({ type: 'pin.changed', messageId: 'old', pinned: false });
  expect(first().pinned).toEqual([]);
  expect(row('old')?.pinnedAt).toBeNull();
  tell({ type: 'poll.voted', pollId: 'p', counts: [1, 4] });
  expect(row('a')?.poll).toMatchObject({ counts: [1, 4], myVotes: [0] });
  tell({ type: 'message.updated', message: post('a', { poll, body: 'Write to me' }) });
  expect(row('b')?.replyTo?.snippet).toBe('Write to me');
  tell({ type: 'message.deleted', messageId: 'a' });
  expect(first().messages).toEqual([
    expect.objectContaining({ id: 'b', replyTo: { id: 'a', name: null, snippet: null, deleted: true } }),
  ]);
});

test('what is edited or taken out is so in a chat that was left, and among the posts of all channels', async () => {
  const { client, row } = feedOf(post('a'), post('b'));
  const pageOf = (...posts: GroupMessage[]) => ({
    pages: [{ posts: posts.map((each) => ({ communityId: 'c', groupId: 'g', post: each })) }],
    pageParams: [undefined],
  });
  client.setQueryData(feedPostsQueryKey, pageOf(post('a'), post('b')));
  client.setQueryData(postThreadKey('g', 'a'), post('a'));
  client.setQueryData(alertsKey('c'), { pages: [{ alerts: [{ id: 'b' }] }], pageParams: [undefined] });
  client.setQueryData(photoWallKey('c', 'g'), { photos: [{ id: 'b' } as WallPhoto], pendingCount: 0 });
  const answer = Promise.withResolvers<ReturnType<typeof pageOf>>();
  const read = client.fetchQuery({ queryKey: feedPostsQueryKey, queryFn: () => answer.promise });
  const isOld = (key: QueryKey) => client.getQueryState(key)?.isInvalidated;
  const hear = (event: RealtimeEvent) => applyGroupListEvent(client, 'c', 'g', event, { membershipId: me });
  const edited = post('a', { body: 'At gate 7' });
  hear({ type: 'message.updated', message: edited });
  expect([row('a')?.body, isOld(postThreadKey('g', 'a'))]).toEqual(['At gate 7', true]);
  hear({ type: 'message.deleted', messageId: 'b' });
  expect(row('b')).toBeUndefined();
  for (const key of [alertsKey('c'), photoWallKey('c', 'g')]) expect(isOld(key)).toBe(true);
  expect(client.getQueryData(feedPostsQueryKey)).toEqual(pageOf(edited));
  // It was written before.
  answer.resolve(pageOf(post('a'), post('b')));
  await read;
  expect(client.getQueryData(feedPostsQueryKey)).toEqual(pageOf(edited));
  // It was put away this moment, by a clock that is ahead of this phone's.
  const archiveAt = new Date(Date.now() + 90_000).toISOString();
  hear({ type: 'message.updated', message: post('a', { archiveAt }) });
  expect(client.getQueryData(feedPostsQueryKey)).toEqual(pageOf());
});

test('what is counted in a chat that is not open waits for its next reading, and drops no page on its way', () => {
  const { client, row } = feedOf(post('a', { commentCount: 1 }));
  readAgainAfresh(client);
  const dropped = jest.spyOn(screenReads, 'dropBegun');
  const before = row('a');
  const hear = (event: RealtimeEvent) => applyGroupListEvent(client, 'c', 'g', event, { membershipId: me });
  hear({ type: 'message.created', message: post('b', { parentId: 'a' }) });
  hear({ type: 'message.deleted', messageId: 'b', parentId: 'a' });
  hear({ type: 'reaction.changed', messageId: 'a', emoji: '🔥', added: true, membershipId: 'other' });
  expect(row('a')).toBe(before);
  hear({ type: 'message.updated', message: post('a', { body: 'At gate 7' }) });
  expect(dropped).not.toHaveBeenCalled();
});

test('a tap on a reaction twice changes nothing in the end; a single vote moves', () => {
  const row = post('a', { reactions: [{ emoji: '🔥', count: 2 }], reactionCount: 2 });
  expect(toggleReaction(toggleReaction(row, '👏'), '👏')).toEqual(row);
  const poll = { id: 'p', counts: [3, 1], myVotes: [0], multiple: false } as unknown as MessagePoll;
  const moved = applyVote({ ...row, poll }, 1);
  expect(moved.poll).toMatchObject({ counts: [2, 2], myVotes: [1] });
  expect(applyVote(moved, 1)).toBe(moved);
  expect(applyVote({ ...row, poll: { ...poll, multiple: true } }, 1).poll).toMatchObject({
    counts: [3, 2],
    myVotes: [0, 1],
  });
});

test('a post listens to its own comments only', () => {
  const client = new QueryClient();
  const key = commentsKey('a');
  client.setQueryData(key, []);
  appendItem(client, key, mine('sending-1-1', { parentId: 'a', body: 'yes' }));
  const tell = (event: RealtimeEvent) => applyCommentEvent(client, 'a', event, me);
  expect(tell({ type: 'message.created', message: post('x', { parentId: 'b' }) })).toBe(false);
  expect(tell({ type: 'message.created', message: mine('c', { parentId: 'a', body: 'yes' }) })).toBe(true);
  expect(client.getQueryData(key)).toEqual([expect.objectContaining({ id: 'c' })]);
  expect(tell({ type: 'message.updated', message: post('x') })).toBe(false);
  expect(tell({ type: 'message.deleted', messageId: 'c', parentId: 'b' })).toBe(false);
  expect(tell({ type: 'message.deleted', messageId: 'c', parentId: 'a' })).toBe(true);
  expect(client.getQueryData(key)).toEqual([]);
});

test('a group’s unread count and its community’s sum move together', () => {
  const client = new QueryClient();
  const seed = (key: QueryKey, part: object) => client.setQueryData(key, part);
  seed(groupsKey('c'), [
    { id: 'g', unreadCount: 0, postCount: 0 },
    { id: 'other', unreadCount: 3 },
  ]);
  seed(myCommunitiesKey, { joined: [{ id: 'c', unread: { dm: 0, inbox: 0, posts: 3 } }] });
  const counts = () => [
    ...client.getQueryData(groupsKey('c'))!.map(({ unreadCount }) => unreadCount),
    client.getQueryData(myCommunitiesKey)!.joined![0]!.unread!.posts,
  ];
  for (const message of [post('a'), mine('b'), post('c'), post('d', { parentId: 'a' })])
    applyGroupListEvent(client, 'c', 'g', { type: 'message.created', message }, { membershipId: me });
  expect(counts()).toEqual([2, 3, 5]);
  for (const groupId of ['g', 'g', 'unknown']) changeGroupUnread(client, 'c', groupId, 'read');
  expect(counts()).toEqual([0, 3, 3]);
});

test.each([
  ['before a post that comes meanwhile', 0, '2026-01-05T07:00:00.000Z'],
  ['after it', 1, '2026-01-05T08:00:00.000Z'],
])('an answer about the groups that was written %s counts it once', async (_, unreadCount, lastMessageAt) => {
  const client = new QueryClient();
  const group = { id: 'g', unreadCount: 0, postCount: 0, lastMessageAt: null } as Group;
  client.setQueryData(groupsKey('c'), [group]);
  const answer = Promise.withResolvers<Group[]>();
  const read = client.fetchQuery({ queryKey: groupsKey('c'), queryFn: () => answer.promise });
  applyGroupListEvent(client, 'c', 'g', { type: 'message.created', message: post('a') }, {});
  answer.resolve([{ ...group, unreadCount, lastMessageAt }]);
  await read;
  expect(client.getQueryData(groupsKey('c'))).toMatchObject([
    { unreadCount: 1, lastMessageAt: post('a').createdAt },
  ]);
});

test.each([
  ['before', 0, null],
  ['after a later post', 1, '2026-01-05T09:00:00.000Z'],
])(
  'my groups, written %s, leave a chat read that was read meanwhile',
  async (_, unreadCount, lastMessageAt) => {
    const client = new QueryClient();
    const group = { id: 'g', unreadCount: 0, postCount: 0, lastMessageAt: null } as Group;
    client.setQueryData(groupsKey('c'), [group]);
    const answer = Promise.withResolvers<Group[]>();
    const queryFn = async () => client.setQueryData(groupsKey('c'), await answer.promise);
    const read = client.fetchQuery({ queryKey: myGroupsKey, queryFn });
    applyGroupListEvent(client, 'c', 'g', { type: 'message.created', message: post('a') }, {});
    changeGroupUnread(client, 'c', 'g', 'read');
    answer.resolve([{ ...group, unreadCount, lastMessageAt }]);
    await read;
    expect(client.getQueryData(groupsKey('c'))).toMatchObject([{ unreadCount }]);
  },
);
