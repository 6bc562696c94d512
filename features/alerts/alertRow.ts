import type { Notification } from '@/contract/notification';
import { platformTime } from '@/core/clock/platformTime';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';
import type { Strings } from '@/strings/Strings';

import { creatorLead, creatorSource, creatorWords } from './creatorWording';

/** What stands before an alert: a mark for money, a tile, the app's own mark, or its community. */
export type AlertLeadSpec =
  | { io: KitIconName }
  | { tile: KitIconName; tone: TileTone }
  | { zm: true }
  | { logo: true }
  /** The initials of whoever the alert names. */
  | { person: true };

const ALERT_LEADS: Partial<Record<string, AlertLeadSpec>> = {
  payout: { io: 'arrowin' },
  'order.refunded': { io: 'arrowin' },
  'event.payment_due': { io: 'arrowout' },
  'event.payment_late': { io: 'arrowout' },
  subscription: { tile: 'crown', tone: 'violet' },
  account: { zm: true },
  verification: { zm: true },
  summary: { tile: 'chart', tone: 'blue' },
  moderation: { tile: 'shield', tone: 'gold' },
  help: { tile: 'info', tone: 'teal' },
};

export const leadOf = (type: string, isCreator = false): AlertLeadSpec =>
  (isCreator ? creatorLead(type) : undefined) ??
  ALERT_LEADS[type] ??
  ALERT_LEADS[type.split('.')[0]!] ?? { logo: true };

const DOT = ' · ';

/** What the body adds to the title: each thing once. An answer like "10" is not said by the name of the "10K squad". */
export function subtitleOf(title: string, body: string | null | undefined) {
  const heading = title.toLowerCase();
  const kept: string[] = [];
  for (const piece of (body ?? '').split(DOT)) {
    const text = piece.trim();
    const isSaid = heading.includes(text.toLowerCase());
    if (text && !isSaid && !kept.some((each) => each.toLowerCase().startsWith(text.toLowerCase())))
      kept.push(text);
  }
  return kept.join(DOT) || (body ?? '');
}

const NEW_MEMBER = /^New (?:paid )?member in (.+?)\.?$/;
const WHO_CAME = /^(.+?) (?:joined|paid|bought)\b/;

/** Somebody who came, and where to. */
export function newcomerOf(title: string, detail: string) {
  const place = NEW_MEMBER.exec(title.trim())?.[1];
  const person = place && WHO_CAME.exec(detail)?.[1];
  return place && person ? { person, place } : null;
}

/** Titles are written for a phone's lock screen: in the list, what stands around them need not be said again. */
export function headlineOf(title: string, communityName: string | undefined) {
  const prefix = communityName && `${communityName}${DOT}`;
  const own = prefix && title.startsWith(prefix) && title.length > prefix.length;
  return (own ? title.slice(prefix.length) : title)
    .replaceAll(/(\w)-(\w)/g, '$1\u2011$2')
    .replace(/\.$/, '')
    .replace(/^Closed · /, 'Closed: ')
    .replace('balance unpaid', 'balance not paid')
    .replace(/^Your order was accepted automatically/, 'Order accepted automatically')
    .replace(/ within (\d)/, ' in $1');
}

/** What follows a "from" stays: “You were removed from this group”. */
const shortOf = (detail: string) =>
  detail
    .replace(/^Made to order · /, '')
    .split(DOT)[0]!
    .trim();

const NAMED = /^\p{Lu}\p{Ll}+(?: \p{Lu}\p{Ll}+)?(?=\s|$)/u;

const personIn = (headline: string, detail: string) => {
  const text = headline === 'New paid member' ? detail : headline;
  return NAMED.exec(text)?.[0] ?? text;
};

interface Reader {
  communityName: string | undefined;
  /** They run the community that it is about. */
  isCreator?: boolean;
}

/** One alert as the list says it. */
export function alertRow(
  alert: Notification,
  { communityName, isCreator = false }: Reader,
  time: string,
  { shell, manageTab }: Strings,
) {
  const { communityId, type } = alert;
  // The community stands below in any case: what happened there comes first.
  const isBare = alert.title === communityName && alert.body;
  const { title, body } = isBare ? { title: alert.body, body: '' } : alert;
  const words = isCreator ? creatorWords(body) : null;
  const detail = words?.detail ?? subtitleOf(title, body);
  const source = isCreator ? creatorSource(type) : undefined;
  const newcomer = newcomerOf(title, detail);
  const isOurs = !communityId && /^(community|account)\./.test(type);
  const from =
    words?.extra ??
    (source && manageTab.creatorAlerts.source[source]) ??
    communityName ??
    (isOurs ? shell.alerts.fromTeam : null);
  const headline = headlineOf(title, words || source ? undefined : communityName);
  const asksForPerson = 'person' in leadOf(type, isCreator);
  return {
    headline: newcomer ? shell.alerts.joinedTitle(newcomer.person, newcomer.place) : headline,
    meta: [from, newcomer ? null : shortOf(detail), time].filter(Boolean).join(DOT),
    person: newcomer?.person ?? (asksForPerson ? personIn(headlineOf(title, communityName), detail) : null),
  };
}

/** Today's, and what came before, each with its heading. */
export function sectionsOf(alerts: readonly Notification[], now = platformTime()) {
  const dayOf = (moment: string | number) => new Date(moment).toDateString();
  const isToday = ({ createdAt }: Notification) => dayOf(createdAt) === dayOf(now);
  return [
    { key: 'today' as const, items: alerts.filter(isToday) },
    { key: 'earlier' as const, items: alerts.filter((alert) => !isToday(alert)) },
  ].filter(({ items }) => items.length > 0);
}
