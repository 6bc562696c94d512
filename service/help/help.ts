/*
 * Registers the endpoints for asking for help and answering, and ties a paid quote to its request;
 * loading the module is what registers them. A handler checks the body first, then finds the
 * ticket through mine for the asker or toAnswer for the team, and leaves changes to the functions
 * of storedTickets. The asker gets wholeTicket, without notes, and the team gets teamView.
 * Accepting a quote makes an order whose item refers back to the ticket, and the hooks in
 * sold.help then move the ticket as that order is paid or undone.
 */
import type { SupportTicket, TicketCategory, TicketMessage, TicketStatus } from '@/contract/help';
import type { AnswerOf } from '../frame/AnswerOf';
import { checkOneOf, checkText } from '../frame/checkField';
import { noteKey, ownKey } from '../frame/clientKeys';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { freeHeld } from '../money/freeHeld';
import { checkoutOf, makeOrder } from '../money/makeOrder';
import { type Sale, sold } from '../money/sold';
import { ordersOf } from '../money/storedOrders';
import { assetBy } from '../uploads/storedAssets';
import { communityBy, isBanned, membershipOf, mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { filesOfAsker, mayTakeBack, takeBackFiles } from './ownFiles';
import {
  answerTicket,
  isDone,
  isOverdue,
  mayAnswer,
  openTicket,
  setTicketStatus,
  type StoredTicket,
  tellSettled,
  ticketBy,
  ticketsOf,
} from './storedTickets';

/**
 * A record instead of a list, so that the compiler complains when a category is missing; the keys
 * are what checkTicket accepts.
 */
const CATEGORIES = {
  order: true,
  payment: true,
  privacy: true,
  report: true,
  payouts: true,
  verification: true,
  custom_service: true,
  app: true,
  other: true,
  moderation: true,
  access: true,
  appeal: true,
} satisfies Record<TicketCategory, true>;

/**
 * Unlike the record above, this list still compiles when a status is left out, and checkOneOf
 * would then refuse that status.
 */
const STATUSES: TicketStatus[] = ['open', 'quoted', 'in_progress', 'waiting_on_user', 'resolved', 'closed'];

interface Sent {
  body: string;
  attachments: string[];
}

/** Words or files: one of them is needed. */
function checkMessage(world: World, me: Person, sent: Sent | undefined): Sent {
  const attachments = sent?.attachments ?? [];
  // An unknown file has no owner and fails the same comparison as somebody else's, so the answer
  // does not tell the two apart.
  if (!Array.isArray(attachments) || attachments.some((id) => assetBy(world, String(id))?.ownerId !== me.id))
    refuse(404, 'asset.not_found', 'File not found');
  const body = checkText(sent, 'body', { min: 0 });
  if (!body && attachments.length === 0)
    refuseFields({ path: ['body'], code: 'too_small', origin: 'string', minimum: 1 });
  return { body, attachments };
}

/**
 * The order matters: the last body replaces the one from checkMessage, which may be empty beside
 * files. A new request is held to checkText's default instead.
 */
const checkTicket = (world: World, me: Person, sent: Sent | undefined) => ({
  category: checkOneOf(sent, 'category', Object.keys(CATEGORIES) as TicketCategory[]),
  subject: checkText(sent, 'subject', { max: 200 }),
  ...checkMessage(world, me, sent),
  body: checkText(sent, 'body'),
});

/**
 * Works out overdue at the time of reading, because openTicket stores false and the passing of
 * respondBy changes nothing in the store.
 */
const timely = ({ messages: _messages, ...ticket }: StoredTicket): AnswerOf<StoredTicket, SupportTicket> => ({
  ...ticket,
  overdue: isOverdue(ticket),
});

const withKeys = (messages: TicketMessage[], reader: Person) =>
  messages.map((message) => ({ ...message, ...ownKey(reader, message.id) }));

/** As the person who asked reads it: without the team's notes. */
const wholeTicket = (world: World, ticket: StoredTicket, me: Person): SupportTicket => ({
  ...timely(ticket),
  messages: withKeys(
    ticket.messages.filter(({ internal }) => !internal),
    me,
  ),
  canDeleteFiles: mayTakeBack(world, ticket),
});

/**
 * Somebody else's ticket is refused with the same 404 as one that does not exist.
 */
const mine = (world: World, me: Person, ticketId: string) =>
  ticketBy(world, ticketId, ({ accountId }) => accountId === me.id);

on('GET /v1/me/tickets', ({ world, me }) =>
  ticketsOf(world)
    .filter(({ accountId }) => accountId === me.id)
    .map(timely),
);

on('POST /v1/me/tickets', ({ world, me, body }) =>
  wholeTicket(world, openTicket(world, { by: me, communityId: null, ...checkTicket(world, me, body) }), me),
);

on('GET /v1/me/tickets/{ticketId}', ({ world, me, path }) =>
  wholeTicket(world, mine(world, me, path.ticketId), me),
);

on('DELETE /v1/me/tickets/{ticketId}/files', ({ world, me, path }) => {
  const ticket = mine(world, me, path.ticketId);
  if (mayTakeBack(world, ticket)) takeBackFiles(world, me, filesOfAsker(ticket));
  else if (filesOfAsker(ticket).length > 0)
    refuse(409, 'files.needed', 'You can delete them once this is done');
  return wholeTicket(world, ticket, me);
});

on('POST /v1/me/tickets/{ticketId}/messages', ({ world, me, path, body }) => {
  // Checked before answerTicket, which may reopen the ticket and use up one of its reopenings.
  const sent = checkMessage(world, me, body);
  const message = answerTicket(world, mine(world, me, path.ticketId), { by: me, ...sent });
  noteKey(me, message.id, body);
  return { ...message, ...ownKey(me, message.id) };
});

on('POST /v1/me/tickets/{ticketId}/quote/accept', ({ world, me, path }) => {
  const ticket = mine(world, me, path.ticketId);
  const { id, communityId, subject, quotePaise } = ticket;
  // Has to come before the status check: a paid quote is 'in_progress' and would otherwise be
  // refused as an offer that no longer stands.
  if (ticket.quoteOrderId) refuse(409, 'purchase.already_owned', 'This is paid already');
  if (ticket.status !== 'quoted' || !quotePaise)
    return refuse(409, 'ticket.no_quote', 'This offer no longer stands');
  const { order } = makeOrder(world, me, {
    communityId,
    items: [
      {
        sold: 'help',
        kind: 'custom_service',
        productId: id,
        name: subject,
        unitPricePaise: quotePaise,
        ref: id,
      },
    ],
  });
  return checkoutOf(world, order);
});

/**
 * Finds nothing if the ticket is gone. Then check refuses, paid and undone do nothing, and heldFor
 * keeps the money held.
 */
const ticketOfSale = ({ world, item }: Sale) => ticketsOf(world).find(({ id }) => id === item.ref);

sold.help = {
  // Asked again before it is paid: the team may have settled the request meanwhile.
  check(sale) {
    const ticket = ticketOfSale(sale);
    // The order keeps the price it was made with. If 50000 paise were accepted and the quote now
    // says 60000, the old order is refused.
    if (ticket?.status !== 'quoted' || ticket.quotePaise !== sale.item.unitPricePaise)
      refuse(409, 'ticket.no_quote', 'This offer no longer stands');
  },
  paid(sale) {
    const ticket = ticketOfSale(sale);
    if (!ticket) return;
    // Its own days count from here.
    Object.assign(ticket, { quoteOrderId: sale.order.id, respondBy: null });
    setTicketStatus(ticket, 'in_progress');
  },
  undone(sale) {
    const ticket = ticketOfSale(sale);
    // Only a paid order has set quoteOrderId. Undoing an unpaid one must not turn a settled
    // request back into a quote.
    if (!ticket || !sale.order.paidAt) return;
    ticket.quoteOrderId = null;
    setTicketStatus(ticket, 'quoted');
  },
  // Null gives no reason to hold the money. resolvedAt is set for 'resolved' and 'closed' alike,
  // and emptied when the ticket opens again.
  heldFor: (sale) => (ticketOfSale(sale)?.resolvedAt ? null : 'work_pending'),
  pages: ({ item, order }) => ({
    buyer: `/help/${item.ref}`,
    seller: `/community/${order.communityId}/support?ticketId=${item.ref}`,
  }),
};

const TICKETS = '/v1/communities/{communityId}/support/tickets';

/** What the team sees besides: who asks, and how many of their messages came after its last answer. */
function teamView(world: World, ticket: StoredTicket): SupportTicket {
  const { accountId, communityId, orderId, messages } = ticket;
  const { displayName, avatarKey } = personBy(world, accountId);
  const alias = membershipOf(communityBy(world, communityId!), accountId)?.alias ?? displayName ?? '';
  // Minus one while nobody has answered: for question, note, question the slice starts at 0,
  // waitingCount is 2 and latest holds all three.
  const answeredAt = messages.findLastIndex(
    ({ authorKind, internal }) => authorKind !== ticket.kind && !internal,
  );
  const order = ordersOf(world).find(({ id }) => id === orderId);
  return {
    ...timely(ticket),
    requester: { displayName, alias, avatarKey },
    waitingCount: messages.slice(answeredAt + 1).filter(({ internal }) => !internal).length,
    latest: messages.slice(Math.max(0, answeredAt)),
    order: order ? { number: order.number } : null,
  };
}

/**
 * A ticket of another community, or one this person may not answer, gives 404 and not 403.
 */
const toAnswer = (world: World, me: Person, path: { communityId: string; ticketId: string }) =>
  ticketBy(
    world,
    path.ticketId,
    (ticket) => ticket.communityId === path.communityId && mayAnswer(world, me.id, ticket),
  );

on(`GET ${TICKETS}`, ({ world, me, path, query }) => {
  const { id } = communityBy(world, path.communityId);
  // Asked with 'order', the widest category: it lets in the creator and whoever has the right to
  // orders. The filter below then decides ticket by ticket.
  if (!mayAnswer(world, me.id, { communityId: id, category: 'order' }))
    refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return ticketsOf(world)
    .filter((ticket) => ticket.communityId === id && mayAnswer(world, me.id, ticket))
    .filter(({ category }) => !query.category || category === query.category)
    .filter(({ status }) => !query.status || status === query.status)
    .map((ticket) => teamView(world, ticket));
});

const hasPaidIn = (world: World, me: Person, communityId: string) =>
  ordersOf(world).some(
    (order) => order.buyerId === me.id && order.communityId === communityId && order.paidAt,
  );

on(`POST ${TICKETS}`, ({ world, me, path, body }) => {
  const ticket = checkTicket(world, me, body);
  const { communityId } = path;
  // Whoever has left, or was banned, still asks the seller about what they paid for.
  if (ticket.category !== 'order' || !hasPaidIn(world, me, communityId)) mySide(world, me, communityId);
  // Behind a ban, nobody buries the team in requests.
  const isOpen = (each: StoredTicket) =>
    each.accountId === me.id &&
    each.communityId === communityId &&
    each.category === 'order' &&
    !isDone(each);
  if (isBanned(communityBy(world, communityId), me.id) && ticketsOf(world).some(isOpen))
    refuse(409, 'ticket.still_open', 'Your last request is still open. Write there');
  const orderId = ticket.category === 'order' && body.orderId ? checkText(body, 'orderId') : null;
  const isTheirs = ordersOf(world).some(
    (order) => order.id === orderId && order.buyerId === me.id && order.communityId === communityId,
  );
  // Without an orderId isTheirs is false too, so the first half lets such requests through.
  // Somebody else's order counts as not existing.
  if (orderId && !isTheirs) refuse(404, 'order.not_found', 'This order does not exist');
  return wholeTicket(world, openTicket(world, { by: me, communityId, orderId, ...ticket }), me);
});

/** What was paid for the work is the creator's once it is settled. */
function moveTo(world: World, ticket: StoredTicket, status: TicketStatus) {
  setTicketStatus(ticket, status);
  // The status has to change first: heldFor reads the resolvedAt that setTicketStatus writes.
  // communityId is still there, as passOnTickets skips tickets with a quoteOrderId.
  if (isDone(ticket) && ticket.quoteOrderId)
    freeHeld(world, communityBy(world, ticket.communityId!).creatorId);
}

on(`GET ${TICKETS}/{ticketId}`, ({ world, me, path }) => {
  const ticket = toAnswer(world, me, path);
  return { ...teamView(world, ticket), messages: withKeys(ticket.messages, me) };
});

on(`POST ${TICKETS}/{ticketId}/messages`, ({ world, me, path, body }) => {
  const ticket = toAnswer(world, me, path);
  // Status and message are both checked before anything is stored, so a wrong status leaves no
  // half-done answer behind.
  const status = body.status && checkOneOf(body, 'status', STATUSES);
  const sent = checkMessage(world, me, body);
  const answer = answerTicket(world, ticket, { by: me, internal: body.internal === true, ...sent });
  noteKey(me, answer.id, body);
  // Comes after answerTicket, which puts a public answer on 'waiting_on_user' and would overwrite
  // the status chosen here.
  if (status) moveTo(world, ticket, status);
  return { ...answer, ...ownKey(me, answer.id) };
});

on(`POST ${TICKETS}/{ticketId}/status`, ({ world, me, path, body }) => {
  const ticket = toAnswer(world, me, path);
  // Read before the move, so that going from 'resolved' to 'closed' does not tell the asker twice.
  const wasDone = isDone(ticket);
  moveTo(world, ticket, checkOneOf(body, 'status', STATUSES));
  if (isDone(ticket) && !wasDone) tellSettled(world, ticket);
  return teamView(world, ticket);
});
