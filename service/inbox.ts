/*
 * Serves the team's side of the direct messages in a community: the list of threads, reading and
 * answering one, refunding a paid question, deleting or hiding a message, and the settings. A
 * request first passes the permission check, which also yields the community, and then finds its
 * thread and message there. What the routes share is the stored thread, whose read mark, messages
 * and priority question they change in place. Replies and refunds also publish the inbox row anew,
 * after the thread has changed, so that it shows the new state.
 */
import type { DmSettings, InboxPage } from '@/contract/directMessage';
import { checkAttachments } from './checkMessage';
import {
  dmBy,
  dmSettingsOf,
  inboxRow,
  messagesFor,
  openQuestion,
  patchDm,
  publishInboxRow,
  threadBy,
  threadsOf,
} from './dmThreads';
import { on } from './frame/on';
import { refuse, refuseFields } from './frame/Refusal';
import { notify } from './notifications';
import { chatStorageOf } from './storedAssets';
import { moveCredits } from './wallet';
import { mayManage, personBy } from './world/access';
import type { Person } from './world/Person';
import { newDmMessage } from './world/StoredThread';
import type { World } from './world/World';

const THREAD = '/v1/communities/{communityId}/inbox/threads/{threadId}';

/**
 * Each route here gets its community through this, so nobody without 'inbox.manage' gets as far as
 * a thread or the settings.
 */
const mine = (world: World, me: Person, { communityId }: { communityId: string }) =>
  mayManage(world, me, communityId, 'inbox.manage');

on('GET /v1/communities/{communityId}/inbox', ({ world, me, path, query }): InboxPage => {
  const community = mine(world, me, path);
  const rows = threadsOf(community)
    .filter(({ messages }) => messages.length)
    .map((thread) => inboxRow(world, community, thread));
  // Counted before the tab filter, so the totals for priority questions stay the same whichever
  // tab is open.
  const questions = rows.flatMap(({ openPriority }) => openPriority ?? []);
  const shown = rows
    .filter(({ openPriority, unread }) =>
      query.tab === 'priority' ? openPriority : query.tab === 'unread' ? unread : true,
    )
    .toSorted((a, b) =>
      query.order === 'deadline'
        ? (a.openPriority?.replyWindowEndsAt ?? '').localeCompare(b.openPriority?.replyWindowEndsAt ?? '')
        : b.lastMessageAt.localeCompare(a.lastMessageAt),
    );
  // The cursor is a plain offset into the sorted rows. With 120 rows, cursor '50' and no limit
  // give rows 50 to 99 and the next cursor '100'; at '100' the last 20 follow and the next cursor
  // is null.
  const [start, limit] = [Number(query.cursor) || 0, Number(query.limit) || 50];
  return {
    threads: shown.slice(start, start + limit),
    nextCursor: start + limit < shown.length ? String(start + limit) : null,
    priority: {
      open: questions.length,
      credits: questions.reduce((sum, { creditsSpent }) => sum + creditsSpent, 0),
      paidPaise: questions.reduce((sum, { paidPaise = 0 }) => sum + paidPaise, 0),
    },
  };
});

on(`GET ${THREAD}`, ({ world, me, path, query }) => {
  const community = mine(world, me, path);
  const thread = threadBy(community, path.threadId);
  // Opening a thread is what marks it as read for the team, so this GET changes state.
  thread.creatorReadUpTo = new Date().toISOString();
  return {
    messages: messagesFor(thread, me.id, query.limit),
    openPriorityMessageId: openQuestion(thread)?.id ?? null,
    member: inboxRow(world, community, thread).member,
    memberSeenAt: thread.memberReadUpTo || null,
  };
});

on(`POST ${THREAD}/messages`, ({ world, me, path, body }) => {
  const community = mine(world, me, path);
  const thread = threadBy(community, path.threadId);
  checkAttachments(world, me, body.attachments);
  // Spaces alone count as no text, but an attachment may go without any.
  if (!body.body?.trim() && !body.attachments?.length)
    refuseFields({ path: ['body'], code: 'too_small', origin: 'string', minimum: 1 });
  const message = newDmMessage(thread, {
    body: body.body || null,
    attachments: body.attachments ?? [],
    senderAccountId: me.id,
    draftedByModel: body.fromDraftModel ?? null,
  });
  // Whatever the team writes answers the open question. Its repliedAt is the reply's own
  // createdAt, and from then on the refund route refuses it.
  const question = openQuestion(thread);
  if (question) patchDm(world, thread, question, { repliedAt: message.createdAt });
  thread.messages.push(message);
  thread.creatorReadUpTo = message.createdAt;
  world.publish(`dm:${thread.id}`, { type: 'dm.message', message });
  publishInboxRow(world, community, thread);
  notify(world, thread.memberId, {
    type: 'dm.reply',
    title: `${community.name} · ${me.displayName} wrote to you`,
    body: message.body ?? 'Sent you something',
    communityId: community.id,
    link: `/community/${community.id}/dm`,
  });
  return message;
});

on(`POST ${THREAD}/messages/{messageId}/refund`, ({ world, me, path }) => {
  const community = mine(world, me, path);
  const thread = threadBy(community, path.threadId);
  const question = dmBy(thread, path.messageId);
  // A message that cost no credits, was refunded before or has had its reply stops here. The
  // refundedAt set below is what keeps a second request from paying the credits out again.
  if (!question.creditsSpent || question.refundedAt || question.repliedAt)
    refuse(409, 'dm.not_refundable', 'This question cannot be refunded');
  moveCredits(personBy(world, thread.memberId), question.creditsSpent, {
    kind: 'credit_refund',
    topic: 'priority_dm',
  });
  patchDm(world, thread, question, { refundedAt: new Date().toISOString() });
  publishInboxRow(world, community, thread);
  return question;
});

on(`DELETE ${THREAD}/messages/{messageId}`, ({ world, me, path }) => {
  const thread = threadBy(mine(world, me, path), path.threadId);
  const message = dmBy(thread, path.messageId);
  // The test is against the member, not against me: anyone who manages the inbox may delete what a
  // colleague wrote, but not what the member wrote.
  if (message.senderAccountId === thread.memberId)
    refuse(403, 'message.not_yours', 'Only the author can delete this');
  return patchDm(world, thread, message, { deleted: true, body: null, attachments: [] });
});

on(`POST ${THREAD}/messages/{messageId}/hide`, ({ world, me, path }) => {
  // The entry joins my id with the message's, so the message is hidden for me and not for the
  // whole team.
  threadBy(mine(world, me, path), path.threadId).hidden.add(`${me.id} ${path.messageId}`);
  return { ok: true };
});

on(`POST ${THREAD}/typing`, ({ world, me, path }) => {
  const thread = threadBy(mine(world, me, path), path.threadId);
  world.publish(`dm:${thread.id}`, { type: 'dm.typing', from: me.id });
  return { ok: true };
});

on('GET /v1/communities/{communityId}/inbox/settings', ({ world, me, path }) =>
  dmSettingsOf(mine(world, me, path)),
);

on('PATCH /v1/communities/{communityId}/inbox/settings', ({ world, me, path, body }) => {
  const settings = dmSettingsOf(mine(world, me, path));
  // Goes by the keys of the stored settings, so unknown keys in the body are dropped and those
  // left out keep their value.
  for (const key of Object.keys(settings) as (keyof DmSettings)[])
    if (body[key] !== undefined) Object.assign(settings, { [key]: body[key] });
  return settings;
});

on('GET /v1/communities/{communityId}/inbox/storage', ({ world, me, path }) =>
  chatStorageOf(world, mine(world, me, path)),
);
