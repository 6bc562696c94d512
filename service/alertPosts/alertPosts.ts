import type { AlertKind, AlertOutcome, AlertPayload, AlertPost, NewAlert } from '@/contract/alertPosts';
import type { AffiliatePick } from '@/contract/picks';
import { disclaimerOf } from '../creators/compliance';
import { picksOf, watchersOf } from '../creators/picks';
import { tellOfPrice } from '../creators/tellOfPrice';
import { checkOneOf, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { hasSaved } from '../people/saves';
import { messageView, type Place } from '../chat/messageView';
import { unpin } from '../chat/pins';
import { storeMessage } from '../chat/sendMessage';
import { groupBy, may, mayManage, mayRead, mySide } from '../world/access';
import { lastMomentOf } from '../world/lastMomentOf';
import type { Person } from '../world/Person';
import { publishedPosts } from '../world/posts';
import { isSeenBy } from '../world/seenMessage';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';
import { appliedTo, wentOnTo } from './applied';
import { checkDeal, checkMoment } from './checkDeal';
import { checkJob, checkLink } from './checkJob';
import { checkNote, followsNote, tellOfOutcome } from './marketNotes';

const RECORDS = { job_alert: 'jobAlert', market_note: 'marketNote', deal: 'deal' } as const;
const KINDS: AlertKind[] = ['job_alert', 'market_note', 'deal'];
const UNTIL_CLOSED = 'until_closed';

const isAlert = (kind: string): kind is AlertKind => Object.hasOwn(RECORDS, kind);

const payloadOf = ({ payload }: StoredMessage): AlertPayload => payload ?? {};

/** A pick that was taken out tells nobody of its price any more. */
const pickBehind = (community: StoredCommunity, { deal }: AlertPayload) =>
  picksOf(community).find(({ id, archivedAt }) => id === deal?.pickId && !archivedAt);

/** What a pick costs now: in the newest deal that still runs, else among the picks. Without a price any deal is news. */
function priceOf({ groups }: StoredCommunity, { id, pricePaise }: AffiliatePick) {
  const deals = groups
    .flatMap(({ messages }) => messages)
    .filter((post) => payloadOf(post).deal?.pickId === id && !hasCome(lastMomentOf(post)));
  const last = deals.toSorted((a, b) => a.createdAt.localeCompare(b.createdAt)).at(-1);
  return last ? payloadOf(last).deal!.pricePaise : (pricePaise ?? Infinity);
}

/** Whoever waits for a lower price hears of it, wherever it is written: in a new deal, or in the old one. */
function tellIfCheaper({ world, community, group }: Place, message: StoredMessage, before: number) {
  const { deal } = payloadOf(message);
  const pick = pickBehind(community, { deal });
  if (!deal || !pick || deal.pricePaise >= before) return;
  const { product: name, store, pricePaise } = deal;
  // Whoever is not in its group finds the link to the store among the picks.
  const pageFor = (who: string) => (mayRead(community, group, who) ? `alerts/${message.id}` : 'market/picks');
  tellOfPrice(world, community, pick, { name, store, pricePaise, pageFor });
}

/** Only the team can post alerts; they stay when whoever posted them has left it. */
function alertView(place: Place, message: StoredMessage, me: Person): AlertPost | null {
  const { id, kind, publishedAt } = message;
  const payload = payloadOf(message);
  const { state = 'open', outcome, jobAlert, marketNote, deal } = payload;
  if (!isAlert(kind) || !payload[RECORDS[kind]] || !publishedAt) return null;
  if (!isSeenBy(place, message, me)) return null;
  const { author, commentCount } = messageView(place, message, me);
  const pick = pickBehind(place.community, payload);
  const appliedAt = appliedTo(message).get(me.id);
  return {
    messageId: id,
    groupId: place.group.id,
    groupName: place.group.name,
    kind,
    state,
    publishedAt,
    author: { name: author.displayName ?? author.alias },
    body: message.body ?? '',
    expiresAt: lastMomentOf(message),
    commentCount,
    appliedCount: appliedTo(message).size,
    applied: appliedAt !== undefined,
    appliedAt,
    saved: hasSaved(me, 'message', id),
    priceAlert: pick ? watchersOf(pick).has(me.id) : false,
    priceAlerts: pick?.alerts ?? 0,
    disclaimer: (marketNote && disclaimerOf(place.community, me)) ?? undefined,
    jobAlert,
    marketNote,
    deal: deal && { ...deal, pickId: pick?.id },
    outcome,
  };
}

/**
 * What somebody may read in a group. Once it has closed for them, they keep the jobs for which they have applied, and the
 * market notes that came in their paid time.
 */
function postsFor(place: Place, me: Person) {
  const isIn = mayRead(place.community, place.group, me.id);
  return publishedPosts(place.group).filter(
    (post) => isIn || appliedTo(post).has(me.id) || followsNote(place.group, post, me.id),
  );
}

/** An alert and where it was posted. */
function alertFor(world: World, me: Person, community: StoredCommunity, messageId: string) {
  for (const group of community.groups) {
    const place = { world, community, group };
    const message = postsFor(place, me).find(({ id }) => id === messageId);
    if (message && alertView(place, message, me)) return { place, message };
  }
  return refuse(404, 'alert.not_found', 'This alert is no longer there');
}

const tellGroup = (place: Place, message: StoredMessage) =>
  place.world.publish(`group:${place.group.id}`, {
    type: 'message.updated',
    message: messageView(place, message, null),
  });

/** What stays at the top until it closes. */
const pinnedIn = keptFor((_world: World) => new Map<StoredMessage, Place>());

function takeDownPin({ world, group }: Place, message: StoredMessage) {
  pinnedIn(world).delete(message);
  if (message.pinKind !== UNTIL_CLOSED) return;
  unpin(message);
  world.publish(`group:${group.id}`, { type: 'pin.changed', messageId: message.id, pinned: false });
}

everySecond((world) => {
  for (const [message, place] of pinnedIn(world)) {
    const last = lastMomentOf(message);
    if (last && Date.parse(last) <= Date.now()) takeDownPin(place, message);
  }
});

on('GET /v1/communities/{communityId}/alerts', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const all = community.groups
    .map((group) => ({ world, community, group }))
    .flatMap((place) => postsFor(place, me).flatMap((post) => alertView(place, post, me) ?? []))
    .toSorted((a, b) => b.publishedAt.localeCompare(a.publishedAt));
  const now = Date.now();
  // The record keeps its state: what is over counts as closed.
  const stateOf = ({ state, expiresAt }: AlertPost) =>
    expiresAt && Date.parse(expiresAt) <= now ? 'closed' : state;
  const open = all.filter((alert) => stateOf(alert) === 'open').length;
  const asked = all
    .filter(
      (alert) =>
        stateOf(alert) === (query.state ?? stateOf(alert)) && alert.kind === (query.kind ?? alert.kind),
    )
    .filter(({ applied }) => applied || !query.applied)
    .filter(({ publishedAt }) => !query.before || publishedAt < query.before);
  const alerts = asked.slice(0, Number(query.limit) || 20);
  const nextBefore = asked.length > alerts.length ? (alerts.at(-1)?.publishedAt ?? null) : null;
  return { alerts, counts: { open, closed: all.length - open }, nextBefore };
});

const ONE = '/v1/communities/{communityId}/alerts/{messageId}';

on(`GET ${ONE}`, ({ world, me, path }) => {
  const { place, message } = alertFor(world, me, mySide(world, me, path.communityId), path.messageId);
  return alertView(place, message, me)!;
});

function checkRecord(
  community: StoredCommunity,
  { kind, jobAlert, marketNote, deal }: NewAlert,
  me: Person,
): AlertPayload {
  if (kind === 'job_alert') return { jobAlert: checkJob(jobAlert) };
  if (kind === 'deal') return { deal: checkDeal(community, deal) };
  return { marketNote: checkNote(marketNote, me) };
}

on('POST /v1/communities/{communityId}/groups/{groupId}/alerts', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'posts.manage', path.groupId);
  const place = { world, community, group: groupBy(community, path.groupId) };
  const kind = checkOneOf(body, 'kind', KINDS);
  const record = checkRecord(community, body, me);
  const pick = pickBehind(community, record);
  const before = pick ? priceOf(community, pick) : 0;
  const title = record.jobAlert?.role ?? record.deal?.product ?? record.marketNote?.instrument;
  const sent = storeMessage(
    place,
    me,
    {
      kind,
      body: body.body?.trim() || undefined,
      payload: { title, ...record },
      attachments: [],
      silent: body.silent,
      commentsEnabled: true,
      pinAfterSending: body.pinUntilClose,
    },
    null,
    {
      more: {
        expiresAt: checkMoment({ ...body }, 'expiresAt'),
        ...(body.pinUntilClose && { pinKind: UNTIL_CLOSED }),
      },
    },
  );
  const message = place.group.messages.find(({ id }) => id === sent.id)!;
  if (message.pinnedAt) pinnedIn(world).set(message, place);
  tellIfCheaper(place, message, before);
  return alertView(place, message, me)!;
});

/** The local platform asks no other site: it knows these, and takes the others to be well. */
const KNOWN_SITES = { 'gone.example': 'broken', 'asleep.example': 'unreachable' } as const;

on('POST /v1/communities/{communityId}/alerts/check-link', ({ world, me, path, body }) => {
  mayManage(world, me, path.communityId, 'posts.manage');
  const { hostname } = new URL(checkLink(body, 'url'));
  const known = Object.entries(KNOWN_SITES).find(([site]) => hostname.replace(/^www\./, '') === site);
  return { result: known?.[1] ?? 'ok' };
});

on(`PUT ${ONE}/applied`, ({ world, me, path }) => {
  const { place, message } = alertFor(world, me, mySide(world, me, path.communityId), path.messageId);
  if (message.kind !== 'job_alert') refuse(404, 'alert.not_found', 'This alert is no longer there');
  const marks = appliedTo(message);
  if (!marks.has(me.id)) marks.set(me.id, new Date().toISOString());
  return alertView(place, message, me)!;
});

on(`DELETE ${ONE}/applied`, ({ world, me, path }) => {
  const { place, message } = alertFor(world, me, mySide(world, me, path.communityId), path.messageId);
  appliedTo(message).delete(me.id);
  return alertView(place, message, me)!;
});

on(`POST ${ONE}/go`, ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const { place, message } = alertFor(world, me, community, path.messageId);
  const payload = payloadOf(message);
  // The team tries the link.
  if (payload.jobAlert && !may(community, me.id, 'posts.manage', place.group.id))
    wentOnTo(message).add(me.id);
  const pick = pickBehind(community, payload);
  if (pick) {
    pick.clicks += 1;
    pick.clicks30d += 1;
  }
  const url = payload.jobAlert?.applyUrl ?? payload.deal?.url;
  return url ? { url } : refuse(404, 'alert.not_found', 'This alert is no longer there');
});

/** An alert that this person may change. */
function managedAlert(world: World, me: Person, path: { communityId: string; messageId: string }) {
  const found = alertFor(world, me, mySide(world, me, path.communityId), path.messageId);
  mayManage(world, me, path.communityId, 'posts.manage', found.place.group.id);
  return found;
}

on(`PATCH ${ONE}/price`, ({ world, me, path, body }) => {
  const { place, message } = managedAlert(world, me, path);
  const payload = payloadOf(message);
  const { deal, state } = payload;
  const pricePaise = checkWhole(body, 'pricePaise');
  if (!deal) return refuse(404, 'alert.not_found', 'This alert is no longer there');
  if (state === 'closed') refuse(409, 'alert.closed', 'This alert is closed');
  message.payload = { ...payload, deal: { ...deal, pricePaise } };
  tellGroup(place, message);
  tellIfCheaper(place, message, deal.pricePaise);
  return alertView(place, message, me)!;
});

const isSame = (one: AlertOutcome, other?: Partial<AlertOutcome>) =>
  one.result === other?.result && one.exitPrice === other.exitPrice;

on(`POST ${ONE}/close`, ({ world, me, path, body }) => {
  const { place, message } = managedAlert(world, me, path);
  const now = new Date().toISOString();
  const before = payloadOf(message).outcome;
  if (message.kind === 'market_note') {
    const result = checkOneOf(body, 'result', ['target_hit', 'stop_hit', 'exited']);
    const { exitPrice, instead } = body;
    if (result === 'exited' && !(Number(exitPrice) > 0))
      refuseFields({ path: ['exitPrice'], code: 'too_small', origin: 'number', minimum: 0 });
    const outcome = { result, ...(result === 'exited' && { exitPrice }) };
    if (before && isSame(before, outcome)) return messageView(place, message, me);
    // A colleague's result is corrected only by who has seen it.
    if (before && !isSame(before, instead))
      refuse(409, 'alert.has_outcome', 'This note has its result already');
    message.payload = { ...message.payload, outcome };
  }
  if (!message.expiresAt || message.expiresAt > now) message.expiresAt = now;
  message.payload = { ...message.payload, state: 'closed' };
  takeDownPin(place, message);
  tellGroup(place, message);
  tellOfOutcome(place, message, before);
  return messageView(place, message, me);
});
