import type { NewTicket, SupportTicket, TicketCategory, TicketMessage } from '@/contract/help';
import type { Notification } from '@/contract/notification';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { endOfDay, hasCome } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { asWritten, type Words } from '../frame/words';
import { ordersOf } from '../money/storedOrders';
import { notificationsOf, notify, whileWaiting } from '../people/notifications';
import { isLeaving } from '../signIn/enter';
import { opensFiles } from '../uploads/storedAssets';
import { communityBy, may, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { demoTickets } from './demoTickets';

export interface StoredTicket extends SupportTicket {
  accountId: string;
  messages: TicketMessage[];
}

const ANSWER_MS = 48 * 3_600_000;
const REOPEN_DAYS = 7;
const REOPENINGS = 2;

/** Newest first. */
export const ticketsOf = keptFor((_world: World): StoredTicket[] => demoTickets());

export const isDone = ({ status }: SupportTicket) => status === 'resolved' || status === 'closed';

const MONEY: TicketCategory[] = ['order', 'payment', 'payouts'];

/** It is about money, and one of the two can still disagree: what was sent stays until that is decided. */
export const isProof = (ticket: StoredTicket) =>
  (ticket.orderId !== null || ticket.quoteOrderId !== null || MONEY.includes(ticket.category)) &&
  !(isDone(ticket) && (!ticket.reopensLeft || !ticket.reopenUntil || hasCome(ticket.reopenUntil)));

interface Bought {
  buyerId: string;
  communityId: string;
  orderIds: readonly string[];
}

/** Money may still be asked back for one of these orders. What is asked of zelmora names its order in words alone. */
export function hasProof(world: World, { buyerId, communityId, orderIds }: Bought) {
  const names = ordersOf(world)
    .filter(({ id }) => orderIds.includes(id))
    .flatMap(({ id, number, items }) => [number ?? id.slice(0, 8), ...items.map(({ name }) => name)]);
  const isAbout = ({ orderId, category, subject, communityId: asked }: StoredTicket) => {
    if (orderId) return orderIds.includes(orderId);
    if (category === 'payment') return names.some((name) => subject.includes(name));
    return category === 'order' && (asked ?? communityId) === communityId;
  };
  return ticketsOf(world).some(
    (ticket) => ticket.accountId === buyerId && isProof(ticket) && isAbout(ticket),
  );
}

export const isOverdue = ({ status, respondBy }: SupportTicket) =>
  (status === 'open' || status === 'in_progress') && hasCome(respondBy);

export const ticketBy = (world: World, ticketId: string, isMine: (ticket: StoredTicket) => boolean) =>
  ticketsOf(world).find((ticket) => ticket.id === ticketId && isMine(ticket)) ??
  refuse(404, 'ticket.not_found', 'This request does not exist');

/**
 * The creator answers all that members ask; the team, with the right to orders, what they ask about orders. Nobody
 * answers what they asked themselves.
 */
export const mayAnswer = (
  world: World,
  personId: string,
  {
    communityId,
    category,
    accountId,
  }: Pick<SupportTicket, 'communityId' | 'category'> & { accountId?: string },
) => {
  const community = communityId && communityBy(world, communityId);
  return (
    !!community &&
    accountId !== personId &&
    (community.creatorId === personId || (category === 'order' && may(community, personId, 'orders.manage')))
  );
};

type Asked = Pick<SupportTicket, 'communityId' | 'category'> & { accountId: string };

/** Everybody who can answer it. */
function answerersOf(world: World, asked: Asked & { communityId: string }) {
  const { creatorId, team } = communityBy(world, asked.communityId);
  return [creatorId, ...team.map(({ personId }) => personId)].filter((each) => mayAnswer(world, each, asked));
}

/** Once a creator's account goes, zelmora answers what they left to nobody of the team. */
const isLeftAlone = (world: World, { communityId, ...asked }: Asked) =>
  communityId !== null &&
  answerersOf(world, { ...asked, communityId }).every((each) => isLeaving(personBy(world, each)));

/** Those who have asked already wait for nobody who has gone. What was paid for the work stays with its order. */
export function passOnTickets(world: World) {
  for (const ticket of ticketsOf(world))
    if (!isDone(ticket) && !ticket.quoteOrderId && isLeftAlone(world, ticket)) ticket.communityId = null;
}

opensFiles.push((world, personId, { id }) =>
  ticketsOf(world).some(
    (ticket) =>
      ticket.messages.some(
        ({ attachments, internal }) =>
          attachments.includes(id) && (!internal || ticket.accountId !== personId),
      ) &&
      (ticket.accountId === personId || mayAnswer(world, personId, ticket)),
  ),
);

const inAnswerTime = () => new Date(Date.now() + ANSWER_MS).toISOString();

interface NewStoredTicket extends NewTicket {
  by: Person;
  /** Null for the platform's own support. */
  communityId: string | null;
  orderId?: string | null;
}

/** The only way to a ticket. It tells those who can answer. */
export function openTicket(world: World, asked: NewStoredTicket): StoredTicket {
  const { by, category, subject, body, attachments, orderId = null } = asked;
  const communityId = isLeftAlone(world, { ...asked, accountId: by.id }) ? null : asked.communityId;
  const now = new Date().toISOString();
  const runsOne = world.communities.some(({ creatorId }) => creatorId === by.id);
  const kind = !communityId && runsOne ? 'creator' : 'member';
  const ticket: StoredTicket = {
    id: nextId(),
    accountId: by.id,
    assignedAdminId: null,
    category,
    communityId,
    kind,
    orderId,
    subject,
    status: 'open',
    priority: 'normal',
    overdue: false,
    respondBy: inAnswerTime(),
    quotePaise: null,
    quoteDeliveryDays: null,
    quoteOrderId: null,
    resolvedAt: null,
    reopenUntil: null,
    reopensLeft: null,
    createdAt: now,
    updatedAt: now,
    messages: [
      {
        id: nextId(),
        body,
        attachments,
        authorKind: kind,
        authorName: null,
        createdAt: now,
        internal: false,
      },
    ],
  };
  ticketsOf(world).unshift(ticket);
  if (communityId) tellTeam(world, ticket, asWritten(body || subject));
  return ticket;
}

const teamLink = ({ id, communityId }: StoredTicket) => `/community/${communityId}/support?ticketId=${id}`;

function tellTeam(world: World, ticket: StoredTicket, body: Words) {
  const communityId = ticket.communityId!;
  const upTo = ticket.messages.length;
  const isAnswered = () =>
    isDone(ticket) ||
    ticket.messages.slice(upTo).some(({ authorKind, internal }) => authorKind !== ticket.kind && !internal);
  const { displayName } = personBy(world, ticket.accountId);
  for (const personId of answerersOf(world, { ...ticket, communityId }))
    notify(world, personId, {
      type: 'help.asked',
      title: asWritten(displayName, ticket.subject),
      body: () => (mayAnswer(world, personId, ticket) ? body : null),
      communityId,
      link: teamLink(ticket),
      until: whileWaiting(() => !isAnswered()),
    });
}

interface Answer {
  /** Null for the platform's own support. */
  by: Person | null;
  body: string;
  attachments: string[];
  /** A note for the team, which the member never reads. */
  internal?: boolean;
}

/** The only way to a message in a ticket, from either side. It tells the other one. */
export function answerTicket(
  world: World,
  ticket: StoredTicket,
  { by, body, attachments, internal = false }: Answer,
): TicketMessage {
  const isAsker = by?.id === ticket.accountId;
  if (isAsker && isDone(ticket)) reopen(ticket);
  const now = new Date().toISOString();
  const message: TicketMessage = {
    id: nextId(),
    body,
    attachments,
    authorKind: isAsker ? ticket.kind : by ? 'creator' : 'admin',
    authorName: isAsker ? null : (by?.displayName ?? null),
    createdAt: now,
    internal,
  };
  ticket.messages.push(message);
  if (internal) return message;
  ticket.updatedAt = now;
  if (isAsker) {
    if (ticket.status !== 'quoted') ticket.status = 'open';
    // Whoever asks again waits no longer for that.
    ticket.respondBy ??= inAnswerTime();
    if (ticket.communityId) tellTeam(world, ticket, asWritten(body || ticket.subject));
    return message;
  }
  if (ticket.status !== 'quoted') setTicketStatus(ticket, 'waiting_on_user');
  ticket.respondBy = null;
  notify(world, ticket.accountId, {
    type: 'help.answered',
    title: asWritten(ticket.subject),
    body: asWritten(body || ticket.subject),
    communityId: ticket.communityId,
    link: `/help/${ticket.id}`,
  });
  return message;
}

/** The team took a request for settled without another word. */
export const tellSettled = (world: World, { id, accountId, communityId, subject }: StoredTicket) =>
  notify(world, accountId, {
    type: 'help.answered',
    title: asWritten(subject),
    body: 'Marked as sorted. If it is not, write back',
    communityId,
    link: `/help/${id}`,
  });

/** Many a seller answers with the money alone. */
const isPaidBack = (world: World, { orderId }: StoredTicket) =>
  ordersOf(world).some(({ id, status }) => id === orderId && status === 'refunded');

/** The days of which the asker has heard that they passed without an answer. */
const toldLate = new WeakMap<StoredTicket, string>();

// Whoever waits for an alert hears nothing from a creator who doesn't answer, and would wait for good.
everySecond((world) => {
  for (const ticket of ticketsOf(world)) {
    const { id, accountId, communityId, subject, respondBy } = ticket;
    if (!communityId || !respondBy || !isOverdue(ticket) || toldLate.get(ticket) === respondBy) continue;
    toldLate.set(ticket, respondBy);
    if (isPaidBack(world, ticket)) continue;
    notify(world, accountId, {
      type: 'help.answered',
      title: asWritten(subject),
      body: 'The reply is late. You can ask zelmora now',
      communityId,
      link: `/help/${id}`,
      until: () => (isOverdue(ticket) ? null : ticket.updatedAt),
    });
  }
});

function reopen(ticket: StoredTicket) {
  if (!ticket.reopensLeft || (ticket.reopenUntil ?? '') < new Date().toISOString())
    refuse(409, 'ticket.closed', 'This request is closed. Open a new one');
  ticket.reopensLeft -= 1;
  Object.assign(ticket, { resolvedAt: null, reopenUntil: null });
}

export function setTicketStatus(ticket: StoredTicket, status: StoredTicket['status']) {
  if (ticket.status === status) return;
  ticket.status = status;
  ticket.updatedAt = new Date().toISOString();
  if (!isDone(ticket)) {
    Object.assign(ticket, { resolvedAt: null, reopenUntil: null });
    if (status === 'open') ticket.respondBy ??= inAnswerTime();
    return;
  }
  ticket.resolvedAt = ticket.updatedAt;
  ticket.respondBy = null;
  ticket.reopenUntil = endOfDay(REOPEN_DAYS);
  ticket.reopensLeft ??= REOPENINGS;
}

/** Whoever deletes their account takes their words along, and waits for no answer. What was paid is still to be settled. */
export function forgetAsked(world: World, gone: string) {
  const asked = ticketsOf(world).filter(({ accountId }) => accountId === gone);
  for (const ticket of asked) {
    const messages = ticket.messages.filter(({ authorKind }) => authorKind !== ticket.kind);
    Object.assign(ticket, { subject: '', respondBy: null, messages });
    if (!ticket.orderId && !ticket.quoteOrderId && !isDone(ticket)) setTicketStatus(ticket, 'closed');
  }
  // Alerts quote them.
  const links = new Set<Notification['link']>(asked.map(teamLink));
  for (const [who, alerts] of notificationsOf(world))
    notificationsOf(world).set(
      who,
      alerts.filter(({ link }) => !links.has(link)),
    );
}
