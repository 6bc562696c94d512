import { addDays, dayGap } from '@/contract/agreed/indiaDates';
import type { EventKind } from '@/contract/event';
import type { EventPatch, SentTier } from '@/contract/eventWrites';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { overOthers } from '../frame/overOthers';
import { refuse } from '../frame/Refusal';
import { inOneText } from '../frame/words';
import { hasCome, later } from '../frame/indiaDays';
import { productsOf } from '../market/storedProducts';
import { mustNotBeTooDear } from '../money/checkPrice';
import { moveStart, soldProduct } from '../money/bought';
import { renameOffers } from '../offerCards/renameOffers';
import { toldOfStart } from '../people/beforeStart';
import { assetBy, isPublic } from '../uploads/storedAssets';
import { keepGroup, mayManage, personBy } from '../world/access';
import { blankGroup } from '../world/blankGroup';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { mustNotBeSuspended } from '../world/suspension';
import type { World } from '../world/World';
import { blankEvent } from './blankEvent';
import { badEvent, checkEvent, mustBeFinished } from './checkEvent';
import { keepInChat } from './endTicket';
import { isMoved, moneyBackNews, newsOf } from './eventNews';
import { eventBy } from './events';
import {
  comesWithKit,
  eventView,
  giveDaysToCancel,
  keepSentKits,
  kitGoesBy,
  takeKits,
  tiersOf,
} from './eventView';
import { seatWaiting } from './seats';
import {
  hasEnded,
  holdsSeat,
  isLiveTicket,
  notAfterStart,
  type StoredEvent,
  type StoredTicket,
  type StoredTier,
} from './StoredEvent';
import { eventsOf } from './storedEvents';
import { tellGuests, tellHosts } from './tellGuests';
import { roomsOf } from './tools/storedRooms';

const KINDS: EventKind[] = ['meetup', 'workshop', 'online', 'trip', 'camp', 'show'];

/** Drafts whose chat opens when they are published. */
const wantChat = new WeakSet<StoredEvent>();

function storedTier(sent: SentTier, old: StoredTier | undefined): StoredTier {
  const keepsPrice = old?.pricePaise === sent.pricePaise;
  return {
    id: old?.id ?? nextId(),
    name: sent.name.trim(),
    description: sent.description ?? null,
    pricePaise: sent.pricePaise,
    pricePaiseNow: keepsPrice ? old.pricePaiseNow : sent.pricePaise,
    seats: sent.seats || null,
    salesStartAt: sent.salesStartAt ?? null,
    salesEndAt: sent.salesEndAt ?? null,
    earlyBird: keepsPrice && old.earlyBird,
    kit: sent.kit,
    classOnlyPricePaise: sent.classOnlyPricePaise ?? null,
  };
}

function newTiers(event: StoredEvent, typed: SentTier[], seen: SentTier[] | undefined) {
  const sent = overOthers<SentTier>(
    event.tiers,
    { sent: typed, seen },
    { idOf: ({ id }) => id, nameOf: ({ name }) => name.trim() },
  );
  const oldOf = ({ id }: SentTier) => event.tiers.find((old) => old.id === id);
  const tiers = sent.map((tier) => storedTier(tier, oldOf(tier)));
  if (new Set(tiers.map(({ id }) => id)).size < tiers.length) badEvent('tiers');
  for (const { id, sold } of tiersOf(event)) {
    const kept = tiers.find((tier) => tier.id === id);
    if (sold > 0 && (!kept || (kept.seats ?? sold) < sold))
      refuse(409, 'event.tier_sold', 'Tickets that are sold must keep their seats');
  }
  return tiers;
}

/** Nothing is written until all of it is found good. */
function write(world: World, community: StoredCommunity, event: StoredEvent, body: EventPatch) {
  const { tiers, tiersSeen, ...plain } = checkEvent(body);
  const next = { ...event, ...plain, tiers: tiers ? newTiers(event, tiers, tiersSeen) : event.tiers };
  // An only ticket for all seats goes along when there are more or fewer of them.
  const [only, ...others] = next.tiers;
  if (only?.seats && next.seats && others.length === 0 && [event.seats, next.seats].includes(only.seats))
    next.tiers = [{ ...only, seats: null }];
  if (next.endsAt <= next.startsAt) badEvent('endsAt');
  next.instalmentDueAts = next.instalmentDueAts.map((dueAt) => notAfterStart(next, dueAt));
  mustNotBeTooDear(next.tiers.flatMap((tier) => [tier.pricePaise, tier.classOnlyPricePaise]));
  if (next.coverAssetId && next.coverAssetId !== event.coverAssetId) {
    const cover = assetBy(world, next.coverAssetId);
    if (!cover || !isPublic(cover)) badEvent('coverAssetId');
  }
  if (plain.kitProductId !== undefined) {
    next.kit = productsOf(community).find(({ id }) => id === plain.kitProductId);
    if (plain.kitProductId && !next.kit) badEvent('kitProductId');
    // Nobody can choose the size of a kit.
    if (next.kit !== event.kit && next.kit?.variants.length) badEvent('kitProductId');
  }

  if (body.kind !== undefined && body.kind !== event.kind) {
    if (event.status !== 'draft' || !KINDS.includes(body.kind)) badEvent('kind');
    next.kind = body.kind;
  }
  if (body.status !== undefined) {
    if (body.status !== 'published') badEvent('status');
    if (event.status === 'cancelled') refuse(409, 'event.cancelled', 'This event was cancelled');
    next.status = body.status;
  }
  if (next.status === 'published') {
    // A wrong month would begin or end it at once, and take the seats of all who are still paying.
    if (event.status === 'draft' ? hasEnded(next) : hasCome(next.startsAt) && !hasCome(event.startsAt))
      refuse(422, 'event.over', 'Pick a time that is still to come');
    mustBeFinished(next);
    if (next.tiers.some(({ pricePaise }) => pricePaise > 0) && !personBy(world, community.creatorId).verified)
      refuse(403, 'creator.unverified', 'Verify yourself before you sell');
  }
  if (next.kit !== event.kit) {
    takeKits(event, 0);
    next.kitsTaken = 0;
  }
  Object.assign(event, next);
  moveStart(soldProduct(community, event.productId ?? event.id), event.startsAt);
}

/**
 * Parts that are still to pay go along with the plan, or with the start once new guests pay otherwise. Only an earlier
 * start brings one forward.
 */
function movePartDays(event: StoredEvent, before: StoredEvent) {
  const { tickets, startsAt, instalmentDueAts } = event;
  const isNewPlan = instalmentDueAts.join() !== before.instalmentDueAts.join();
  const putOffMs = Math.max(0, Date.parse(startsAt) - Date.parse(before.startsAt));
  for (const { instalments } of tickets) {
    const [, ...parts] = instalments;
    const hasPlan = parts.length === instalmentDueAts.length;
    for (const [at, part] of parts.entries()) {
      const dueAt = hasPlan ? instalmentDueAts[at]! : later(part.dueAt, putOffMs);
      if (!part.paidAt && dueAt > part.dueAt && (isNewPlan || !hasPlan)) part.dueAt = dueAt;
    }
    for (const part of instalments) if (!part.paidAt) part.dueAt = notAfterStart(event, part.dueAt);
  }
}

/** The nights of a trip go along when all of it moves. */
function moveNights(event: StoredEvent, before: StoredEvent) {
  const days = dayGap(event.startsAt, Date.parse(before.startsAt));
  if (days !== dayGap(event.endsAt, Date.parse(before.endsAt))) return;
  for (const room of roomsOf(event)) {
    if (room.firstNight) room.firstNight = addDays(room.firstNight, days);
    if (room.lastNight) room.lastNight = addDays(room.lastNight, days);
  }
}

/** Nobody has come to a day that is still to come: who was let in before it was put off may cancel like all others. */
function emptyDoor({ startsAt, tickets }: StoredEvent, before: StoredEvent) {
  if (dayGap(startsAt, Date.parse(before.startsAt)) === 0 || hasCome(startsAt)) return;
  for (const ticket of tickets) ticket.checkedInAt = null;
}

/** Kits are booked with an address: who gave none booked before there was one. */
function keepOldTickets({ tiers, tickets }: StoredEvent) {
  if (!tiers.some(({ kit }) => kit)) return;
  for (const ticket of tickets) if (!ticket.kitAddress) ticket.kitNotIncluded = true;
}

/** Who has booked can watch the recording for as many days as were named then. */
function keepRecording({ tickets }: StoredEvent, { recordingDays }: StoredEvent) {
  for (const ticket of tickets.filter(isLiveTicket))
    ticket.recordingDays = Math.max(ticket.recordingDays ?? 0, recordingDays ?? 0);
}

/** A kit that was promised, and may not be on its way yet. */
const losesKit = (before: StoredEvent, event: StoredEvent, ticket: StoredTicket) =>
  comesWithKit(before, ticket) && !comesWithKit(event, ticket) && !hasCome(kitGoesBy(before, ticket));

/** Whoever has missed the old time and the new one needs no news of them. */
const lastEnd = (before: StoredEvent, event: StoredEvent) =>
  before.endsAt > event.endsAt ? before.endsAt : event.endsAt;

/**
 * Each guest hears of a save once; who has paid for other days, another city, or a kit, also hears until when they
 * get it back. Whoever is paying at this moment has seen the old ones, too.
 */
function tellOfChange(world: World, by: Person, event: StoredEvent, before: StoredEvent) {
  if (hasEnded(event)) return;
  const news = newsOf(before, event);
  const isElsewhere = isMoved(before, event);
  if (event.startsAt !== before.startsAt) toldOfStart(event);
  for (const ticket of event.tickets.filter(isLiveTicket)) {
    const isWithout = losesKit(before, event, ticket);
    const theirs = isWithout ? [...news, 'Your ticket comes without the kit now' as const] : news;
    if (theirs.length === 0) continue;
    const hasBought = (isElsewhere || isWithout) && holdsSeat(ticket) && ticket.pricePaise > 0;
    if (hasBought) giveDaysToCancel(event, ticket);
    // On the way nobody can cancel: the hosts see to those who are there.
    const opens = hasBought && ticket.status === 'confirmed' && !hasCome(event.startsAt);
    const all = opens ? [...theirs, moneyBackNews(event, ticket)] : theirs;
    // They know it by its old day.
    const until = opens ? null : lastEnd(before, event);
    tellGuests(world, before, [ticket], { type: 'event.changed', title: inOneText(all), until });
  }
  if (news.length > 0 && before.status === 'published')
    tellHosts(world, by, before, event.tickets.filter(isLiveTicket), {
      type: 'event.changed',
      title: inOneText(news),
    });
}

/** It comes with the ticket like any other group, so a refund before the start takes it away again. */
function openChat(community: StoredCommunity, event: StoredEvent, makerId: string) {
  const blank = blankGroup({
    name: event.title,
    description: null,
    type: 'private',
    position: community.groups.length,
    createdAt: new Date().toISOString(),
  });
  const access = { ...blank.access, listedOnProfile: false };
  const group = keepGroup(community, makerId, { ...blank, joinMode: 'invite', access });
  event.groupId = group.id;
  soldProduct(community, event.productId ?? event.id).included.push({ groupId: group.id, accessDays: null });
}

on('POST /v1/communities/{communityId}/events', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  if (!KINDS.includes(body?.kind)) badEvent('kind');
  const { kind, title, startsAt, endsAt } = body;
  if (!title || !startsAt || !endsAt) badEvent(title ? 'startsAt' : 'title');
  const blank = blankEvent({ id: nextId(), communityId: community.id, title, startsAt, endsAt });
  const event = { ...blank, kind, remindMembers: body.remindMembers !== false };
  write(world, community, event, checkEvent(body));
  if (body.attendeeGroup === true) wantChat.add(event);
  return eventView(community, keep(eventsOf(community), event), me);
});

on('PATCH /v1/communities/{communityId}/events/{eventId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  // Whoever has booked still gets in.
  if (Object.keys(body ?? {}).some((key) => key !== 'meetingUrl' && key !== 'tellHolders'))
    mustNotBeSuspended(world, community.id);
  const before = { ...event };
  write(world, community, event, body ?? {});
  if (event.title !== before.title) renameOffers(world, event);
  if (typeof body?.remindMembers === 'boolean') event.remindMembers = body.remindMembers;
  keepSentKits(event, before);
  movePartDays(event, before);
  moveNights(event, before);
  emptyDoor(event, before);
  // Who is there when it is put off still has to get home, also without a ticket for the new day.
  for (const { personId } of event.tickets) keepInChat(community, before, personId);
  keepOldTickets(event);
  keepRecording(event, before);
  if (event.status === 'published' && wantChat.delete(event)) openChat(community, event, me.id);

  tellOfChange(world, me, event, before);
  // Who reads that it is held by a link now needs no second alert about that link.
  if (body?.tellHolders && event.delivery === before.delivery)
    tellGuests(world, event, event.tickets.filter(holdsSeat), {
      type: 'event.link_changed',
      title: 'There is a new meeting link',
      until: lastEnd(before, event),
    });
  seatWaiting(world, community, event);
  return eventView(community, event, me);
});
