/*
 * The team's side of a community's direct chats: listing them, reading one, answering, refunding
 * and deleting, besides the settings. Every handler gets its community from `mine`, which asks for
 * the right to manage the inbox, and those for one chat then take it from `theirThread`. The
 * stored chats are changed in place, and their rows are published after the change so that open
 * inboxes show it. An answer to a paid question books its credits as earned, and `askAgain` undoes
 * both when that answer is deleted.
 */
import type { DmMessage, InboxPage, InboxThreadItem } from '@/contract/directMessage';
import { answerRequests } from '../consults/leftRequests';
import { enquiriesOf } from '../creators/enquiries';
import { checkAttachments } from '../chat/checkMessage';
import type { Said } from '../frame/inHindi';
import { say } from '../frame/words';
import {
  addWritten,
  answerers,
  canRead,
  dmBy,
  dmSettingsOf,
  dmSide,
  dmWords,
  inboxRow,
  isWaiting,
  openQuestion,
  openQuestions,
  pageFor,
  patchDm,
  publishInboxRow,
  questionAnswered,
  threadBy,
  threadsOf,
  threadWith,
  totalOf,
  unreadFor,
} from './dmThreads';
import { payBack } from './payBack';
import { hasCome } from '../frame/indiaDays';
import { on } from '../frame/on';
import { isRefused, refuse, refuseFields } from '../frame/Refusal';
import { earnCredits } from '../money/earnCredits';
import { notify } from '../people/notifications';
import { checkDmSettings } from '../replies/checkDmSettings';
import { chatStorageOf } from '../uploads/storedAssets';
import { mayManage, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { newDmMessage, type StoredThread } from '../world/StoredThread';
import { mustNotBeSuspended } from '../world/suspension';
import type { World } from '../world/World';

const THREAD = '/v1/communities/{communityId}/inbox/threads/{threadId}';

const mine = (world: World, me: Person, { communityId }: { communityId: string }) =>
  mayManage(world, me, communityId, 'inbox.manage');

/** Those of the team write to the creator as members, too: nobody answers, or is paid for, their own question. */
const isTheirs = ({ memberId }: StoredThread, me: Person) => memberId !== me.id;

/**
 * One of the team who is also a member gets 404 for their own chat, just as if it weren't there.
 * Handlers for a single chat must go through here, or somebody could answer, refund or delete on
 * both sides.
 */
function theirThread(community: StoredCommunity, me: Person, threadId: string) {
  const thread = threadBy(community, threadId);
  return isTheirs(thread, me) ? thread : refuse(404, 'dm.thread_not_found', 'This chat does not exist');
}

/**
 * Tells the reader why no answer can be written, while the chat itself stays readable. The block
 * comes first, as it does among the refusals when a message is sent, so both give the same reason
 * for someone who closed the chat and left.
 */
function whyNot(community: StoredCommunity, thread: StoredThread): Said | null {
  if (thread.blocked) return 'This member has closed the chat';
  return canRead(community, thread) ? null : 'This person is not a member';
}

/**
 * These tabs look at finished rows. 'waiting' isn't among them because it is decided on the chat
 * itself, before the rows are made; it and an unknown or absent tab fall back to `Boolean`, which
 * keeps every row.
 */
const TABS = new Map<string | undefined, (row: InboxThreadItem) => unknown>([
  ['priority', (row) => row.openPriority],
  ['members', (row) => !row.openPriority],

  ['unread', (row) => row.unread],
]);

on('GET /v1/communities/{communityId}/inbox', ({ world, me, path, query }): InboxPage => {
  const community = mine(world, me, path);
  const theirs = threadsOf(community).filter((thread) => isTheirs(thread, me));
  const rows = theirs
    .filter((thread) => (query.tab === 'waiting' ? isWaiting(community, thread) : thread.messages.length))
    .map((thread) => inboxRow(world, community, thread));
  const byDeadline = query.order === 'deadline';
  // A cursor names a place in the order, so rows that leave meanwhile make no other row slip by.
  const placeOf = ({ id, openPriority, lastMessageAt }: InboxThreadItem) =>
    `${byDeadline ? (openPriority?.replyWindowEndsAt ?? '~') : lastMessageAt}_${id}`;
  // Sorting and the cursor share this comparison, so a page goes on exactly where the last one
  // ended. Deadlines and 'oldest' run upwards, anything else newest first. Places are compared as
  // text: '2027-03-10…' comes before '~', so by deadline the rows without one come last. The id in
  // the place settles equal times.
  const follows = (place: string, other: string) =>
    byDeadline || query.order === 'oldest' ? place > other : place < other;
  const { cursor } = query;
  const shown = rows
    .filter(TABS.get(query.tab) ?? Boolean)
    .filter((row) => !cursor || cursor === '0' || follows(placeOf(row), cursor))
    .toSorted((a, b) => (follows(placeOf(a), placeOf(b)) ? 1 : -1));
  // A limit that is absent, zero or no number means 50. Of 120 rows the first page then holds 50,
  // and its cursor is the place of the 50th; the next page takes what follows that place.
  const threads = shown.slice(0, Number(query.limit) || 50);
  return {
    threads,
    nextCursor: threads.length < shown.length ? placeOf(threads.at(-1)!) : null,
    priority: totalOf(theirs.flatMap((thread) => openQuestions(community, thread))),
  };
});

on('POST /v1/communities/{communityId}/inbox/threads', ({ world, me, path, body }) => {
  const community = mine(world, me, path);
  const personId = community.members.find(({ id }) => id === body?.membershipId)?.personId;
  // Neither the caller nor the creator can be picked: the team writes on the creator's side, so
  // such a chat would have the same side at both ends.
  if (!personId || [me.id, community.creatorId].includes(personId) || !membershipOf(community, personId))
    return refuse(404, 'membership.not_found', 'This person is not a member');
  // Has to be asked before `threadWith`, which makes the chat if there is none; afterwards the
  // answer would always be false.
  const created = !threadsOf(community).some(({ memberId }) => memberId === personId);
  const thread = threadWith(community, personId);
  // Noted at each opening, also of a chat that exists. Once somebody of the team then writes by
  // hand, `isSoughtOut` lets the member answer uncounted until a week after this moment.
  thread.soughtAt.push(new Date().toISOString());
  return { threadId: thread.id, created };
});

on(`GET ${THREAD}`, ({ world, me, path, query }) => {
  const community = mine(world, me, path);
  const thread = theirThread(community, me, path.threadId);
  const reason = whyNot(community, thread);
  const page = pageFor(thread, me, query);
  const wrote = page.messages.map(({ senderAccountId }) => senderAccountId);
  // Those who wrote on this page are added to those who answer now, so the messages of someone who
  // has since left the team still get a name. Doubles fall together when the object is built.
  const writers = [...answerers(community, thread), ...wrote].filter((id) => id !== thread.memberId);
  return {
    ...page,
    writers: Object.fromEntries(writers.map((id) => [id, personBy(world, id).displayName])),
    openPriorityMessageId: openQuestion(community, thread)?.id ?? null,
    member: inboxRow(world, community, thread).member,
    memberAccountId: thread.memberId,
    memberSeenAt: thread.memberReadUpTo || null,
    whyNot: reason && say(reason, me.locale),
    // What a brand offers is for the creator alone, who decides about it.
    brandEnquiry:
      me.id === community.creatorId ? enquiriesOf(me).find(({ id }) => id === thread.enquiryId) : undefined,
  };
});

on(`POST ${THREAD}/read`, ({ world, me, path }) => {
  const community = mine(world, me, path);
  const thread = theirThread(community, me, path.threadId);
  // Must be read before the next line moves the mark. The mark belongs to the chat and not to a
  // person: whoever of the team reads it has read it for all.
  const wasUnread = unreadFor(thread, community.creatorId) > 0;
  thread.creatorReadUpTo = new Date().toISOString();
  if (wasUnread) publishInboxRow(world, community, thread);
  return { ok: true };
});

on(`POST ${THREAD}/messages`, ({ world, me, path, body }) => {
  const community = mine(world, me, path);
  const thread = theirThread(community, me, path.threadId);
  checkAttachments(world, me, body.attachments);
  if (!body.body?.trim() && !body.attachments?.length)
    refuseFields({ path: ['body'], code: 'too_small', origin: 'string', minimum: 1 });
  if (thread.blocked) refuse(403, 'dm.blocked', 'This member has closed the chat');
  if (!canRead(community, thread)) refuse(404, 'membership.not_found', 'This person is not a member');
  // Settled before anything is written, since both the suspension check and the credits depend on
  // it. A suspended community can still answer what was paid for, but is checked before any other
  // message.
  const question = questionAnswered(community, thread, body.questionId);
  if (!question) mustNotBeSuspended(world, community.id);
  const message = newDmMessage(thread, {
    kind: thread.enquiryId ? 'brand' : 'free',
    body: body.body || null,
    attachments: body.attachments ?? [],
    senderAccountId: me.id,
    draftedByModel: body.fromDraftModel ?? null,
  });
  if (question) {
    // The question gets the very time of its answer. `askAgain` compares these two times to find
    // the question again, so they must stay equal.
    patchDm(world, thread, question, { repliedAt: message.createdAt });
    const credits = question.creditsSpent;
    if (credits)
      earnCredits(world, {
        communityId: community.id,
        payerId: thread.memberId,
        credits,
        kind: 'credit_spend',
      });
  }
  // Whoever had left a request, or offers a deal, can answer for a week.
  const justBefore = new Date(Date.parse(message.createdAt) - 1).toISOString();
  // `hasWrittenSince` wants a message later than the mark, so the mark lies one millisecond before
  // this one: an answer at 10:00:00.500 counts from 10:00:00.499. `answerRequests` stands first
  // because it has to run in a brand's chat, too; the other way round, `||` would skip it there.
  if (answerRequests(community, thread.memberId, justBefore) || thread.enquiryId)
    thread.soughtAt.push(justBefore);
  const written = addWritten(world, thread, me, message, body);
  // Who answers has read what came before. Set ahead of publishing, so that the row doesn't go out
  // as unread.
  thread.creatorReadUpTo = message.createdAt;
  publishInboxRow(world, community, thread);
  // The member writes with the creator, whoever of the team answers.
  const creator = personBy(world, community.creatorId).displayName;
  const reader = personBy(world, thread.memberId);
  notify(world, reader.id, {
    type: 'dm.reply',
    title: {
      en: `${community.name} · ${creator} wrote to you`,
      hi: `${community.name} · ${creator} का मैसेज आया`,
    },
    // The text is left out if the reader is refused their side of the chat; the title is sent all
    // the same.
    body: () => (isRefused(() => dmSide(world, reader, community.id)) ? null : dmWords(message)()),
    communityId: community.id,
    link: `/community/${community.id}/dm`,
    about: thread.id,
  });
  return written;
});

on(`POST ${THREAD}/messages/{messageId}/refund`, ({ world, me, path }) => {
  const community = mine(world, me, path);
  const thread = theirThread(community, me, path.threadId);
  const question = dmBy(thread, path.messageId);
  // Free, already refunded and answered questions are all turned away here, because `payBack`
  // doesn't look at this itself. A second click on refund therefore ends in 409 and moves no
  // credits.
  if (!question.creditsSpent || question.refundedAt || question.repliedAt)
    refuse(409, 'dm.not_refundable', 'This question cannot be refunded');
  payBack(world, community, thread, question);
  return question;
});

/** An answer that is taken back in time was none: the question waits again, or costs nothing. */
function askAgain(world: World, community: StoredCommunity, thread: StoredThread, answer: DmMessage) {
  const { messages, memberId } = thread;
  // Finds the question answered last, at or before this message, whose time isn't over. With
  // questions answered at 10:00 and 11:00, deleting the message of 11:00 picks the second one.
  const question = messages
    .filter(
      ({ kind, repliedAt, replyWindowEndsAt }) =>
        kind === 'priority' && repliedAt && repliedAt <= answer.createdAt && !hasCome(replyWindowEndsAt),
    )
    .toSorted((a, b) => a.repliedAt!.localeCompare(b.repliedAt!))
    .at(-1);
  // Another message by hand since then still counts as the answer, so deleting one of 11:05 leaves
  // the question of 11:00 answered by the first. Without a question, '~' sorts after every time
  // and nothing matches.
  const isAnswered = messages.some(
    ({ id, senderAccountId, createdAt, deleted, autoReply, autoSent }) =>
      id !== answer.id &&
      createdAt >= (question?.repliedAt ?? '~') &&
      senderAccountId !== memberId &&
      !deleted &&
      !autoReply &&
      !autoSent,
  );
  if (!question || isAnswered) return;
  patchDm(world, thread, question, { repliedAt: null });
  // The same entry as for the answer, with its sign turned: 20 credits earned become -20, and a
  // new answer can earn them again.
  const credits = -question.creditsSpent;
  earnCredits(world, { communityId: community.id, payerId: memberId, credits, kind: 'credit_spend' });
}

on(`DELETE ${THREAD}/messages/{messageId}`, ({ world, me, path }) => {
  const community = mine(world, me, path);
  const thread = theirThread(community, me, path.threadId);
  const message = dmBy(thread, path.messageId);
  // Only the member's messages are refused: one of the team may delete what a colleague wrote. The
  // message stays in its place, emptied and marked as deleted.
  if (message.senderAccountId === thread.memberId)
    refuse(403, 'message.not_yours', 'Only the author can delete this');
  askAgain(world, community, thread, message);
  patchDm(world, thread, message, { deleted: true, body: null, attachments: [] });
  publishInboxRow(world, community, thread);
  return message;
});

on(`POST ${THREAD}/messages/{messageId}/hide`, ({ world, me, path }) => {
  // The key joins person and message, so hiding holds for this one person and not for the rest of
  // the team.
  theirThread(mine(world, me, path), me, path.threadId).hidden.add(`${me.id} ${path.messageId}`);
  return { ok: true };
});

on(`POST ${THREAD}/typing`, ({ world, me, path }) => {
  const thread = theirThread(mine(world, me, path), me, path.threadId);
  world.publish(`dm:${thread.id}`, { type: 'dm.typing', from: me.id });
  return { ok: true };
});

on('GET /v1/communities/{communityId}/inbox/settings', ({ world, me, path }) =>
  dmSettingsOf(mine(world, me, path)),
);

on('PATCH /v1/communities/{communityId}/inbox/settings', ({ world, me, path, body }) => {
  const settings = dmSettingsOf(mine(world, me, path));
  // The check runs before anything is assigned, so a refused body leaves the settings as they
  // were. Fields that it doesn't return keep their value.
  return Object.assign(settings, checkDmSettings(body));
});

on('GET /v1/communities/{communityId}/inbox/storage', ({ world, me, path }) =>
  chatStorageOf(world, mine(world, me, path)),
);
