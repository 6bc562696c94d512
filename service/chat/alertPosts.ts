/*
 * Lists a community's alerts and closes them. An alert is an ordinary message whose payload holds
 * a record for its kind, and its state and outcome are kept in that payload, too. The list runs
 * each published post of the readable groups through alertView, which answers null for what isn't
 * an alert to this reader. Closing changes the stored message, then tells the group.
 */
import type { AlertKind, AlertPayload, AlertPost } from '@/contract/alertPosts';
import { disclaimerOf } from '../creators/compliance';
import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { messageView, type Place } from './messageView';
import { isStaff, mayManage, mayRead, mySide } from '../world/access';
import type { Person } from '../world/Person';
import { publishedPosts } from '../world/posts';
import { isSeenBy } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';

const RECORDS = { job_alert: 'jobAlert', market_note: 'marketNote', deal: 'deal' } as const;

/**
 * `in` would also accept names that each object inherits, such as toString.
 */
const isAlert = (kind: string): kind is AlertKind => Object.hasOwn(RECORDS, kind);

/** Only the team's posts are alerts of the community. */
function alertView(place: Place, message: StoredMessage, me: Person): AlertPost | null {
  const { id, kind, authorId, publishedAt } = message;
  // Nothing needs to be written for a new alert: without a state it is open.
  const { state = 'open', outcome, jobAlert, marketNote, deal }: AlertPayload = message.payload ?? {};
  if (!isAlert(kind) || !message.payload?.[RECORDS[kind]] || !publishedAt) return null;
  if (!isStaff(place.community, authorId) || !isSeenBy(place, message, me)) return null;
  const { author, commentCount } = messageView(place, message, me);
  // A deadline is a day and lasts until its final second in Indian time. A market note gets no
  // last moment from here.
  const lastMoment = jobAlert?.deadline ? `${jobAlert.deadline}T23:59:59+05:30` : deal?.endsAt;
  return {
    messageId: id,
    groupId: place.group.id,
    groupName: place.group.name,
    kind,
    state,
    publishedAt,
    author: { name: author.displayName ?? author.alias },
    body: message.body ?? '',
    expiresAt: message.expiresAt ?? lastMoment,
    commentCount,
    appliedCount: 0,
    applied: false,
    saved: false,
    priceAlert: false,
    priceAlerts: 0,
    disclaimer: (marketNote && disclaimerOf(place.community)) ?? undefined,
    jobAlert,
    marketNote,
    deal,
    outcome,
  };
}

on('GET /v1/communities/{communityId}/alerts', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const all = community.groups
    .filter((group) => mayRead(community, group, me.id))
    .flatMap((group) =>
      publishedPosts(group).flatMap((post) => alertView({ world, community, group }, post, me) ?? []),
    )
    .toSorted((a, b) => b.publishedAt.localeCompare(a.publishedAt));
  // Counted before the filters, so the totals stay the same from page to page.
  const open = all.filter(({ state }) => state === 'open').length;
  // A filter that wasn't sent is compared with the post's own value and lets everything through.
  const asked = all
    .filter(({ state, kind }) => state === (query.state ?? state) && kind === (query.kind ?? kind))
    .filter(({ publishedAt }) => !query.before || publishedAt < query.before);
  const alerts = asked.slice(0, Number(query.limit) || 20);
  // Of 45 matches at the default limit, the first page ends with the time of the 20th, which comes
  // back as `before`; the third page holds five and gives null.
  const nextBefore = asked.length > alerts.length ? (alerts.at(-1)?.publishedAt ?? null) : null;
  return { alerts, counts: { open, closed: all.length - open }, nextBefore };
});

on('POST /v1/communities/{communityId}/alerts/{messageId}/close', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'posts.manage');
  const group = community.groups.find(({ messages }) => messages.some(({ id }) => id === path.messageId));
  const message = group?.messages.find(({ id }) => id === path.messageId);
  if (!group || !message || !isAlert(message.kind))
    return refuse(404, 'alert.not_found', 'This alert is no longer there');

  const now = new Date().toISOString();
  if (message.kind === 'market_note') {
    if (message.payload?.outcome) refuse(409, 'alert.has_outcome', 'This note has its result already');
    const result = checkOneOf(body, 'result', ['target_hit', 'stop_hit', 'exited']);
    const { exitPrice } = body;
    // Written as a negation so that a missing price, which becomes NaN, is refused as well.
    if (result === 'exited' && !(Number(exitPrice) > 0))
      refuseFields({ path: ['exitPrice'], code: 'too_small', origin: 'number', minimum: 0 });
    message.payload = { ...message.payload, outcome: { result, ...(result === 'exited' && { exitPrice }) } };
  }
  // An end that has already passed stays; closing only ever brings it forward.
  if (!message.expiresAt || message.expiresAt > now) message.expiresAt = now;
  // Spreads the payload as it is by now, which keeps the outcome set above.
  message.payload = { ...message.payload, state: 'closed' };
  const place = { world, community, group };
  // The whole group gets this view, so it is made for no reader in particular; the answer below is
  // made for whoever closed the alert.
  world.publish(`group:${group.id}`, {
    type: 'message.updated',
    message: messageView(place, message, null),
  });
  return messageView(place, message, me);
});
