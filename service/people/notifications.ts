import type { Notification } from '@/contract/notification';
import { checkList, checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import type { Words } from '../frame/words';
import { hasCome } from '../frame/indiaDays';
import { personBy } from '../world/access';
import { demoNotifications } from '../world/demoNotifications';
import type { Person } from '../world/Person';
import { inOneLine } from '../world/previewOf';
import type { World } from '../world/World';
import { mayOneOf, notificationTypes } from './alertTypes';
import { clockOf, sayTo } from './beforeStart';

/*
 * What rings:
 *
 *  1. You hear of answers to you, of your money, of what you booked when it begins, changes or ends, and of a job for which
 *     you may have applied, or a false offer that you answered, when it is taken down or back; as a creator also of who
 *     joins and who waits for you.
 *  2. In a group of up to 30 people every message rings. In a larger one only what the team announces does, and what it
 *     writes to the guests of an event until that is over.
 *  3. No news hides another: an announcement has its own alert. What people write in one chat shares one, with its last
 *     five lines, and rings each time, and so does what many ask, book, pay for or hand in: after a video that goes round,
 *     thousands do.
 *  4. A muted group rings only when somebody replies to you.
 *  5. One event makes one alert.
 *  6. What you booked rings an hour before it begins, and ten minutes before if you join it online. What you wanted to be
 *     reminded of, and has a last day, rings a day before its end.
 *  7. Nights are quiet from the start, from 10 pm to 7 am, until you choose other hours.
 *  8. What begins early rings before your quiet hours, if you have any, and only what would come too late in the morning
 *     rings at night.
 *  9. What waits for the morning, or is switched off in the alert settings, stands in the bell all the same. A ban rings
 *     although its kind is switched off, and so does something booked that is called off.
 * 10. An alert counts as read once you have opened it or the page that says the same, or once what it tells of has passed:
 *     whoever waited for an answer has it, whichever of the team gave it, or its words are gone.
 * 11. What waits for a team names who asks, and for what: it leaves the list of whoever may no longer answer it.
 *
 * Too late in the morning is that a child or a life may be in danger, and all news of a paid chat that somebody waits for
 * or is in. So is what begins before the quiet hours are over, or within the hour after, and was called off, moved or
 * booked at night. What its team writes to its guests at night rings an hour before it begins, or at once after that.
 */

/** Newest first, by person. */
export const notificationsOf = keptFor(demoNotifications);

const listOf = (world: World, personId: string): Notification[] => {
  const all = notificationsOf(world);
  if (!all.has(personId)) all.set(personId, []);
  return all.get(personId)!;
};

interface Alert extends Pick<Notification, 'type' | 'link' | 'communityId'> {
  title: Words;
  /** Whoever quotes a message hands over how to read it: its words change, and go. Null once it is not to be read. */
  body: Words | (() => Words | null);
  /** Who wrote it, as its reader sees them. */
  by?: string;
  /** One about the same that is unread takes its lines along, and leaves the list. */
  about?: string;
  /** Where several of them lead together, if each has a page of its own. */
  linkToAll?: string;
  /** From then on it counts as read: what it tells of is over. For what ends by a press, a way to look: `whileWaiting`. */
  until?: string | null | (() => string | null | undefined);
}

type Line = Pick<Alert, 'title' | 'body' | 'by' | 'until'>;

/** For what somebody has to answer or to do. */
export const whileWaiting = (waits: () => boolean) => () => (waits() ? null : new Date().toISOString());

interface Told extends Pick<Alert, 'about'> {
  /** It and all that was unread when it came, the newest first: whoever asked first may wait behind many others. */
  lines: Line[];
}

const toldIn = new WeakMap<Notification, Told>();
const GONE = 'You can no longer read this message';
const MOST_LINES = 5;

function lineFor(reader: Person, { body }: Line) {
  const words = typeof body === 'function' ? body() : body;
  return words && sayTo(reader, words);
}

/** What is over goes, while others are not. */
function shownOf({ lines }: Told) {
  const open: Line[] = [];
  for (const line of lines) {
    if (!endOf(line)) open.push(line);
    if (open.length === MOST_LINES) break;
  }
  return open.length > 0 ? open : lines.slice(0, MOST_LINES);
}

/** The newest line comes first: a phone may cut the text at its end. */
function textsFor(reader: Person, shown: Line[]) {
  const { title, by: first } = shown[0]!;
  const lines = shown.flatMap((each, at) => {
    const words = lineFor(reader, each);
    return words === null ? [] : [{ by: each.by, words: at === 0 ? words : inOneLine(words) }];
  });
  // The title names who wrote the first. A name holds for the lines below it, until there is another one.
  const said = lines.map(({ by, words }, at) =>
    by && by !== (at > 0 ? lines[at - 1]!.by : first) ? `${by}: ${words}` : words,
  );
  const [body = sayTo(reader, GONE)] = said;
  // The bell shows what stands before the first dot.
  return {
    title: sayTo(reader, title),
    body: said.length > 1 ? said.join('\n').replaceAll(' · ', ', ') : body,
  };
}

/** Tells one person something in their language, in the list of notifications and live. */
export function notify(
  world: World,
  personId: string,
  { title, body, by, about, linkToAll, until, ...told }: Alert,
) {
  const list = listOf(world, personId);
  const older = list.findIndex((each) => about && toldIn.get(each)?.about === about);
  const [gone] = older < 0 ? [] : list.splice(older, 1);
  // On the phone, too, it takes the place of the older one.
  const replaces = gone && !gone.readAt ? gone.id : undefined;
  const was = gone && !readAtOf(gone) ? toldIn.get(gone) : undefined;
  const now = { about, lines: [{ title, body, by, until }, ...(was?.lines ?? [])] };
  const shown = shownOf(now);
  const notification = {
    id: nextId(),
    readAt: null,
    createdAt: new Date().toISOString(),
    ...textsFor(personBy(world, personId), shown),
    ...told,
    ...(linkToAll && shown.length > 1 && { link: linkToAll }),
  };
  toldIn.set(notification, now);
  list.unshift(notification);
  world.publish(`user:${personId}`, { type: 'notification.created', notification, replaces });
  return notification;
}

/** As many as the app reads at first. */
const NEWEST = 100;

/** Words that were deleted, or are closed to their reader, lead to nothing. */
function endOf({ body, until }: Line) {
  if (typeof body === 'function' && body() === null) return new Date().toISOString();
  const end = typeof until === 'function' ? until() : until;
  return end && hasCome(end) ? end : null;
}

/** It lasts as long as one of its lines, and does not come back. */
export function readAtOf(notification: Notification) {
  const { lines } = toldIn.get(notification) ?? {};
  if (!notification.readAt && lines?.every(endOf)) notification.readAt = endOf(lines[0]!);
  return notification.readAt;
}

const unreadCount = (list: Notification[]) => list.filter((each) => !readAtOf(each)).length;

/** As it reads today, in the language of today. What is gone keeps its alert. */
function alertNow(notification: Notification, me: Person): Notification {
  const told = toldIn.get(notification);
  return told
    ? { ...notification, ...textsFor(me, shownOf(told)), readAt: readAtOf(notification) }
    : notification;
}

function listFor(world: World, me: Person) {
  return listOf(world, me.id).filter(({ type, communityId }) => {
    const right = notificationTypes.find((each) => each.type === type)?.right;
    const community = right && world.communities.find(({ id }) => id === communityId);
    return !community || mayOneOf(community, me.id, right);
  });
}

on('GET /v1/me/notifications', ({ world, me, query }) => {
  // A browser takes no notifications, and tells its zone only here.
  if (query.tz) clockOf(me).tz = checkText(query, 'tz', { max: 64 });
  const list = listFor(world, me);
  const shown = list.slice(0, Number(query.limit) || NEWEST);
  return { notifications: shown.map((each) => alertNow(each, me)), unreadCount: unreadCount(list) };
});

on('POST /v1/me/notifications/read', ({ world, me, body }) => {
  const list = listFor(world, me);
  const upTo = body && 'upTo' in body ? body.upTo : null;
  const newest = upTo ? list.findIndex(({ id }) => id === upTo) : -1;
  const ids = upTo ? [] : checkList<string>(body, 'ids');
  for (const [at, notification] of list.entries())
    if (ids.includes(notification.id) || (newest >= 0 && at >= newest))
      notification.readAt ??= new Date().toISOString();
  return { unreadCount: unreadCount(list) };
});
