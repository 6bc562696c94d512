import { QueryClient, type QueryKey } from '@tanstack/react-query';
import type { DmMessage, InboxThreadItem } from '@/contract/directMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { dayCalendarQuery } from '@/core/queries/calendar';
import {
  dmKey,
  inboxListKey,
  inboxThreadKey,
  myCommunitiesKey,
  notificationsKey,
  unreadKey,
} from '@/core/queries/keys';
import { planKey } from '@/core/queries/whatsOn';
import { applyDmEvent } from './applyDmEvent';
import { applyUserEvent } from './applyUserEvent';
import { applyInboxReply, markInboxThreadRead } from './inbox';
import { addMyDmMessage, settleMyDmMessage } from './myDm';
import { showAlertsRead } from './readAlerts';

const message = (id: string, fields: Partial<DmMessage> = {}): DmMessage => ({
  id,
  threadId: 't',
  kind: 'free',
  body: id,
  attachments: [],
  deleted: false,
  senderAccountId: 'member',
  creditsSpent: 0,
  replyWindowEndsAt: null,
  repliedAt: null,
  refundedAt: null,
  autoReply: false,
  autoSent: false,
  autoSentTopic: null,
  draftedByModel: null,
  moderationStatus: 'approved',
  createdAt: '2026-01-05T08:00:00.000Z',
  ...fields,
});

const thread = (fields: Partial<InboxThreadItem> = {}): InboxThreadItem => ({
  id: 't',
  communityId: 'c',
  member: { membershipId: 'm', displayName: null, alias: 'Asha', avatarKey: null },
  unread: false,
  waiting: false,
  lastMessageAt: '2026-01-01T08:00:00.000Z',
  lastMessage: null,
  openPriority: null,
  ...fields,
});

function chats({ row = thread(), freeLeftToday = 3 as number | null, inbox = 0 } = {}) {
  const client = new QueryClient();
  const seed = (key: QueryKey, part: object) => client.setQueryData(key, part);
  seed(dmKey('c'), { threadId: null, messages: [], credits: 9, freeLeftToday, settings: {} });
  seed(inboxThreadKey('c', 't'), { messages: [], openPriorityMessageId: null });
  client.setQueryData(inboxListKey('c'), [row]);
  seed(myCommunitiesKey, { running: [{ id: 'c', unread: { dm: 0, inbox, posts: 0 } }] });
  return {
    client,
    chat: () => client.getQueryData(dmKey('c'))!,
    thread: () => client.getQueryData(inboxThreadKey('c', 't'))!,
    rows: () => client.getQueryData<InboxThreadItem[]>(inboxListKey('c'))!,
    unread: () => client.getQueryData(myCommunitiesKey)!.running![0]!.unread!.inbox,
  };
}

test.each([
  ['the answer first', false],
  ['the live event first', true],
])('a member’s message ends as one row, with %s', (_, eventFirst) => {
  const { client, chat } = chats();
  addMyDmMessage(client, 'c', message('sending-1-1', { sending: true, fromMe: true }));
  const event: RealtimeEvent = { type: 'dm.message', message: message('m1') };
  if (eventFirst) applyDmEvent(client, 'c', 't', event, 'member');
  settleMyDmMessage(client, 'c', 'sending-1-1', { ...message('m1'), creditsLeft: 7 });
  applyDmEvent(client, 'c', 't', event, 'member');
  expect(chat()).toMatchObject({ threadId: 't', credits: 7, freeLeftToday: 2 });
  expect(chat().messages).toEqual([{ ...message('m1'), fromMe: true }]);
});

test('a paid message leaves the free ones alone, and no limit stays no limit', () => {
  for (const [freeLeftToday, kind] of [
    [3, 'priority'],
    [null, 'free'],
  ] as const) {
    const { client, chat } = chats({ freeLeftToday });
    settleMyDmMessage(client, 'c', 'gone', { ...message('m1', { kind }), creditsLeft: 0 });
    expect(chat().freeLeftToday).toBe(freeLeftToday);
  }
});

test.each([
  [
    'what a credit was worth last time',
    { messageId: 'x', creditsSpent: 5, paidPaise: 450, replyWindowEndsAt: null },
    270,
  ],
  ['a rupee a credit', null, 300],
])('an incoming paid question opens at %s; the reply closes it', (_, openPriority, paidPaise) => {
  const { client, rows, thread: detail } = chats({ row: thread({ openPriority }) });
  const question = message('q', { kind: 'priority', creditsSpent: 3 });
  for (let times = 0; times < 2; times++) {
    applyDmEvent(client, 'c', 't', { type: 'dm.message', message: question }, 'creator');
  }
  expect(rows()[0]?.openPriority).toMatchObject({ messageId: 'q', paidPaise });

  client.setQueryData(inboxThreadKey('c', 't'), { ...detail(), openPriorityMessageId: 'q' });
  applyInboxReply(client, 'c', 't', message('r', { createdAt: '2026-01-05T09:00:00.000Z' }));
  expect(rows()[0]).toMatchObject({ openPriority: null, lastMessage: { body: 'r', fromCreator: true } });
  expect(detail()).toMatchObject({ openPriorityMessageId: null });
  expect(detail().messages[1]?.repliedAt).toBe('2026-01-05T09:00:00.000Z');
});

test('a deleted message keeps its place and loses its words on both sides', () => {
  const { client, chat, thread: detail } = chats();
  applyDmEvent(client, 'c', 't', { type: 'dm.message', message: message('m1') }, 'creator');
  applyDmEvent(
    client,
    'c',
    't',
    { type: 'dm.updated', messageId: 'm1', patch: { deleted: true } },
    'creator',
  );
  for (const { messages } of [chat(), detail()])
    expect(messages).toEqual([{ ...message('m1', { deleted: true, body: null }), fromMe: false }]);
});

test('inbox threads are counted as unread once, and once less when opened', () => {
  const { client, rows, unread } = chats();
  const event: RealtimeEvent = {
    type: 'inbox.thread',
    communityId: 'c',
    thread: thread({ id: 'new', unread: true }),
  };
  for (let times = 0; times < 2; times++) applyUserEvent(client, event);
  expect(rows().map(({ id }) => id)).toEqual(['new', 't']);
  expect(unread()).toBe(1);
  for (let times = 0; times < 2; times++) markInboxThreadRead(client, 'c', 'new');
  expect(unread()).toBe(0);
});

test('a question that comes while the inbox is read stays in its list', async () => {
  const { client, rows } = chats();
  const answer = Promise.withResolvers<InboxThreadItem[]>();
  const read = client.fetchQuery({ queryKey: inboxListKey('c'), queryFn: () => answer.promise });
  const asked = { ...thread({ unread: true, lastMessageAt: '2026-01-05T08:00:00.000Z' }) };
  applyUserEvent(client, { type: 'inbox.thread', communityId: 'c', thread: asked });
  answer.resolve([thread()]);
  await read;
  expect(rows()).toEqual([asked]);
});

test('a notification enters the list and the counts once, though two listeners hand it on', () => {
  const client = new QueryClient();
  const notification = {
    id: 'n',
    type: 'message.reply',
    title: '',
    body: '',
    readAt: null,
    createdAt: '',
  } as const;
  const known = { ...notification, id: 'known' };
  client.setQueryData(notificationsKey, { notifications: [known], unreadCount: 1 });
  client.setQueryData(unreadKey, 1);
  for (const each of [notification, notification, known]) {
    applyUserEvent(client, { type: 'notification.created', notification: { ...each } });
  }
  const list = client.getQueryData(notificationsKey)!;
  expect(list.notifications.map(({ id }) => id)).toEqual(['n', 'known']);
  expect([list.unreadCount, client.getQueryData(unreadKey)]).toEqual([2, 2]);

  const newer = { ...notification, id: 'newer' };
  applyUserEvent(client, { type: 'notification.created', notification: newer, replaces: 'n' });
  const now = client.getQueryData(notificationsKey)!;
  expect(now.notifications.map(({ id }) => id)).toEqual(['newer', 'known']);
  expect([now.unreadCount, client.getQueryData(unreadKey)]).toEqual([2, 2]);

  // It was read here just before the platform put another one in its place.
  showAlertsRead(client, ['newer']);
  const newest = { ...notification, id: 'newest' };
  applyUserEvent(client, { type: 'notification.created', notification: newest, replaces: 'newer' });
  expect([client.getQueryData(notificationsKey)!.unreadCount, client.getQueryData(unreadKey)]).toEqual([
    2, 2,
  ]);
});

test.each([
  ['a class is called off', 'batch.class', [dayCalendarQuery().queryKey, planKey]],
  ['a cup has moved', 'tournament.changed', [dayCalendarQuery().queryKey, planKey]],
  ['a course meets at another hour', 'course.call', [dayCalendarQuery().queryKey, planKey]],
] as const)('home reads its day again when %s', (_, type, keys) => {
  const client = new QueryClient();
  for (const key of keys) client.setQueryData(key, []);
  applyUserEvent(client, {
    type: 'notification.created',
    notification: { id: 'n', type, title: '', body: '', readAt: null, createdAt: '' },
  });
  for (const key of keys) expect(client.getQueryState(key)?.isInvalidated).toBe(true);
});
