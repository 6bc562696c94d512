import { indiaDate } from '@/contract/agreed/indiaDates';
import { asWritten, inOneText, withNote, type Words } from '../frame/words';
import { dayAndClock, dayWords } from '../frame/timeWords';
import { toldOfStart } from '../people/beforeStart';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { hasCome, inDays, later } from '../frame/indiaDays';
import { type StoredTask, tasksOf } from '../tasks/storedTasks';
import { dayOf, DAYS, hasEnded, isOneDay, isOverOn, weekdayIn } from './months';
import {
  hasPaidFee,
  hasSeat,
  isAsking,
  type StoredBatch,
  type StoredClass,
  type StoredPlace,
  takesPlace,
} from './storedBatches';

/** A time in India on the day of a moment. */
export const clockOn = (date: string, time: string) => new Date(`${date}T${time}:00+05:30`).toISOString();

const newsTo = (
  { id: communityId, name }: StoredCommunity,
  batch: StoredBatch,
  body: Words,
  below: string,
): Parameters<typeof notify>[2] => ({
  type: 'batch.class',
  title: asWritten(name, batch.name),
  body,
  communityId,
  link: `/community/${communityId}/batches/${batch.id}${below}`,
});

const seatedIn = ({ places }: StoredBatch) => new Set(places.filter(hasSeat).map(({ personId }) => personId));

/**
 * `below` is the page of one class, `money` what those read who have paid for what changes. `until` then it is news,
 * and longer to whom it speaks of money. For a class of one day, those who wait for a seat keep that day free, too.
 */
export function tellMembers(
  world: World,
  community: StoredCommunity,
  batch: StoredBatch,
  body: Words,
  {
    below = '',
    money,
    hasPaid = hasPaidFee,
    until,
  }: {
    below?: string;
    money?: Words | null;
    hasPaid?: (place: StoredPlace) => boolean;
    until?: string;
  } = {},
) {
  const seated = seatedIn(batch);
  const paid = new Set(batch.places.filter(hasPaid).map(({ personId }) => personId));
  for (const personId of seated) {
    if (money && paid.has(personId))
      notify(world, personId, newsTo(community, batch, inOneText([body, money]), below));
    else notify(world, personId, { ...newsTo(community, batch, body, below), until });
  }
  const waiting = isOneDay(batch) ? batch.places.filter(isAsking) : [];
  for (const personId of new Set(waiting.map((place) => place.personId)))
    if (!seated.has(personId)) notify(world, personId, { ...newsTo(community, batch, body, ''), until });
}

/** Those who run a class come to it, too: they hear when another of them moves it. */
export function tellTeachers(
  world: World,
  by: Person,
  { community, batch }: { community: StoredCommunity; batch: StoredBatch },
  body: Words,
  below = '',
) {
  const seated = seatedIn(batch);
  for (const who of whoMay(community, 'courses.manage', batch.groupId))
    if (who !== by.id && !seated.has(who)) notify(world, who, newsTo(community, batch, body, below));
}

/** It is held at another time or place, not at all, or after all. */
export const isMoved = (was: StoredClass, now: StoredClass) =>
  was.startsAt !== now.startsAt ||
  was.location !== now.location ||
  (was.cancelledAt === null) !== (now.cancelledAt === null);

function placeNews({ startsAt, location }: StoredClass): Words {
  const day = dayWords(startsAt);
  return location
    ? { en: `The class on ${day.en} is at ${location}`, hi: `${day.hi} की क्लास यहाँ होगी: ${location}` }
    : { en: `The class on ${day.en} is online`, hi: `${day.hi} की क्लास ऑनलाइन होगी` };
}

/** Whom to ask about the money for a class of one day that is held on another. What is called off is paid back. */
export const moneyNews = (batch: StoredBatch, was: StoredClass, now: StoredClass): Words | null =>
  isOneDay(batch) && !now.cancelledAt && dayOf(was) !== dayOf(now)
    ? 'Can’t come then? Ask the creator about what you paid'
    : null;

/** Whoever reads it on the way knows when to come, or that there is no need to. Null where nothing is new to them. */
export function newsOf(before: StoredClass, session: StoredClass): Words | null {
  const { startsAt, endsAt, topic, location, meetingUrl, draft, cancelledAt } = session;
  if (draft || (cancelledAt && (before.cancelledAt || before.draft))) return null;
  const [was, now] = [dayAndClock(before.startsAt), dayAndClock(startsAt)];
  // It may be held on the very day on which there was to be none.
  if (before.draft) return { en: `A new class is planned: ${now.en}`, hi: `नई क्लास तय हुई है: ${now.hi}` };
  if (cancelledAt) return { en: `There is no class on ${was.en}`, hi: `${was.hi} की क्लास नहीं होगी` };
  if (before.cancelledAt) return { en: `The class takes place: ${now.en}`, hi: `क्लास होगी: ${now.hi}` };
  const moved = before.startsAt !== startsAt && {
    en: `Moved from ${was.en} to ${now.en}`,
    hi: `${was.hi} की क्लास अब ${now.hi} होगी`,
  };
  const where = before.location !== location && placeNews(session);
  const note = before.topic === topic ? null : topic;
  if (moved || where) return withNote(inOneText([moved, where].filter((each) => each !== false)), note);
  const isSame = before.endsAt === endsAt && before.topic === topic && before.meetingUrl === meetingUrl;
  if (isSame) return null;
  // Which one: it may be told days ahead, or while another is going on.
  const day = dayWords(startsAt);
  return withNote({ en: `The class on ${day.en} has changed`, hi: `${day.hi} की क्लास बदल गई है` }, note);
}

/** With which class homework has moved: on the way to its new day, a class may lie on the next one. */
const movedWith = new WeakMap<StoredTask, string>();

/** What is due when a class begins, and goes along with it. A project that members have seen keeps its day. */
export const homeworkOf = (
  community: StoredCommunity,
  { id, classes }: StoredBatch,
  session: StoredClass,
  startsAt = session.startsAt,
) =>
  tasksOf(community).filter((task) => {
    const { batchId, dueAt, kind, publishedAt } = task;
    if (batchId !== id || dueAt !== startsAt || (kind !== 'practice' && publishedAt)) return false;
    const own = classes.find((each) => each.id === movedWith.get(task));
    return !own || own.id === session.id || own.startsAt !== dueAt || own.cancelledAt !== null;
  });

/** After a class has moved: what it has met on its new day stays with the class that was there. */
export function moveHomework(
  community: StoredCommunity,
  batch: StoredBatch,
  session: StoredClass,
  from: string,
) {
  const homework = homeworkOf(community, batch, session, from);
  const met = batch.classes.find(({ id, startsAt }) => id !== session.id && startsAt === session.startsAt);
  if (met) for (const task of homeworkOf(community, batch, met)) movedWith.set(task, met.id);
  for (const task of homework) {
    task.dueAt = session.startsAt;
    movedWith.set(task, session.id);
  }
}

/** Homework that waits for a class comes out together with it. */
export function publishHomework(community: StoredCommunity, batch: StoredBatch, session: StoredClass) {
  for (const task of homeworkOf(community, batch, session))
    if (task.kind === 'practice' && !task.archivedAt) task.publishedAt ??= new Date().toISOString();
}

/** Keeps them by their start. */
export const putInOrder = (batch: Pick<StoredBatch, 'classes'>) =>
  void (batch.classes = batch.classes.toSorted((a, b) => a.startsAt.localeCompare(b.startsAt)));

/** Classes that are planned keep their day. The first after a break tells its own. */
function weekdayNews(before: StoredBatch, batch: StoredBatch): Words | null {
  const [was, now] = [before, batch].map(({ schedule }) =>
    DAYS.filter((day) => schedule?.days.includes(day)),
  );
  const last = batch.classes.findLast(takesPlace);
  if (was!.join() === now!.join() || isOneDay(batch) || !last || hasCome(last.startsAt)) return null;
  if (!batch.places.some(hasSeat) || isOverOn(batch, inDays(7, Date.parse(last.startsAt)))) return null;
  const after = dayWords(last.startsAt);
  const [en, hi] = (['en', 'hi'] as const).map((locale) =>
    now!.map((day) => weekdayIn(day, locale)).join(', '),
  );
  return { en: `After ${after.en}, classes are on ${en}`, hi: `${after.hi} के बाद क्लास ${hi} को होंगी` };
}

/** Null where they go on as before. */
export function parentNews(
  before: Pick<StoredBatch, 'parentMustStay'>,
  { parentMustStay }: Pick<StoredBatch, 'parentMustStay'>,
): Words | null {
  if (parentMustStay === before.parentMustStay) return null;
  return parentMustStay ? 'A parent now stays during the class' : 'Parents no longer need to stay';
}

/**
 * Classes to come were planned with the batch's own link, place and time: whatever they still have from there follows
 * it. What somebody gave to one class stays, and so does the day of each.
 */
export function followBatch(
  world: World,
  by: Person,
  { community, batch }: { community: StoredCommunity; batch: StoredBatch },
  before: StoredBatch,
) {
  const changed = batch.classes.flatMap((session) => {
    if (hasCome(session.endsAt)) return [];
    moveClass(community, batch, before, session);
    giveWay(batch, before, session);
    const was = before.classes.find(({ id }) => id === session.id);
    // Held instead of one that was called off.
    if (!was) return [{ was: { ...session, cancelledAt: session.startsAt }, session }];
    // One that was called off may be held after all, but is no news until then.
    const isSeen = !was.cancelledAt && !session.cancelledAt && !session.draft;
    return isSeen && TOLD.some((fact) => was[fact] !== session[fact]) ? [{ was, session }] : [];
  });
  putInOrder(batch);
  const [first, second] = changed;
  const moved = changed.find(({ was, session }) => isMoved(was, session));
  // Of several the next one says when or where it is: some read only this before they go.
  const told = moved ?? (second ? null : first);
  const parts: (Words | null)[] = [
    first ? ((told && newsOf(told.was, told.session)) ?? 'The coming classes have changed') : null,
    moved && moved !== changed.at(-1) ? 'The classes after it change, too' : null,
    ...(batch.draft || hasEnded(batch) ? [] : [weekdayNews(before, batch), parentNews(before, batch)]),
  ];
  const news = parts.filter((each) => each !== null);
  if (news.length === 0) return;
  const body = inOneText(news);
  for (const { was, session } of changed) if (was.startsAt !== session.startsAt) toldOfStart(session);
  const money = first && moneyNews(batch, first.was, first.session);
  tellMembers(world, community, batch, body, { money });
  if (moved) tellTeachers(world, by, { community, batch }, body);
}

/** What members hear of when it changes with the batch. */
const TOLD = ['startsAt', 'endsAt', 'delivery', 'location', 'meetingUrl'] as const;

function giveWay(batch: StoredBatch, before: StoredBatch, session: StoredClass) {
  const { delivery, location, meetingUrl } = session;
  if (delivery === before.delivery) session.delivery = batch.delivery;
  if (location === before.location) session.location = batch.location;
  if (session.delivery === batch.delivery && (meetingUrl === before.meetingUrl || !meetingUrl))
    session.meetingUrl = batch.meetingUrl;
}

function moveClass(
  community: StoredCommunity,
  batch: StoredBatch,
  before: StoredBatch,
  session: StoredClass,
) {
  const { startsAt, endsAt } = session;
  const [was, now] = [before.schedule?.time, batch.schedule?.time];
  const day = indiaDate(Date.parse(startsAt));
  if (!was || !now || hasCome(startsAt) || startsAt !== clockOn(day, was)) return;
  const moved = clockOn(day, now);
  // A class of today does not move to an hour that has passed.
  const start = hasCome(moved) ? startsAt : moved;
  const minutes = (Date.parse(endsAt) - Date.parse(startsAt)) / 60_000;
  session.startsAt = start;
  session.endsAt = later(
    start,
    (minutes === before.durationMinutes ? batch.durationMinutes : minutes) * 60_000,
  );
  if (start !== startsAt) moveHomework(community, batch, session, startsAt);
}
