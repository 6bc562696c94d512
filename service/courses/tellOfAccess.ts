import type { CourseAccess } from '@/contract/courses';
import { asWritten, inOneText, type Words } from '../frame/words';
import { hasCome } from '../frame/indiaDays';
import { dateWords, dayAndClock } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { isStaff } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { beginsOn, isOnlyInPlans, isOver, learnerAccess, pausedMs } from './courseView';
import { noteHeard } from './remindOfEnd';
import type { StoredCourse, Student } from './StoredCourse';
import { weeklyCalls } from './weeklyCall';

const isDown = ({ status }: StoredCourse) => status === 'archived';

/** Who can learn in it now: its students, and those who have yet to begin what comes with their group. */
export function openTo(course: StoredCourse) {
  const { students, plans, pastPlans, outSince } = course;
  const withGroup = plans.flatMap(({ members }) => members.map(({ personId }) => personId));
  const kept = pastPlans.flatMap(({ keptBy }) => keptBy);
  const people = [...students.keys(), ...(outSince ? [...withGroup, ...kept] : [])];
  return new Map(
    (isDown(course) ? [] : people).flatMap((personId): [string, CourseAccess][] => {
      const access = learnerAccess(course, personId);
      return access.level === 'full' ? [[personId, access]] : [];
    }),
  );
}

/** Nobody loses the days on which it was taken down. */
function holdDays(course: StoredCourse) {
  for (const student of course.students.values()) student.pausedMs = pausedMs(student, course);
  course.takenDownAt = isDown(course) ? new Date().toISOString() : undefined;
}

const DOWN = { en: 'A course of yours was taken down', hi: 'आपका एक कोर्स हटा दिया गया' };
const FREE = { en: 'A course of yours is free now', hi: 'आपका एक कोर्स अब मुफ़्त है' };
const CLOSED = { en: 'A course of yours has closed', hi: 'आपका एक कोर्स बंद हो गया' };
const STAYS = { en: 'A course of yours stays open', hi: 'आपका एक कोर्स खुला रहेगा' };
const BACK = { en: 'A course of yours is back', hi: 'आपका एक कोर्स वापस आ गया है' };

/** The course as it was before a save. */
type Before = StoredCourse & { open: ReturnType<typeof openTo> };

interface News {
  type: `course.${string}`;
  title: Words;
  body: Words;
}

/** What a save has changed for somebody: one alert at most. */
function newsOf(
  course: StoredCourse,
  was?: CourseAccess,
  now?: CourseAccess,
  toldEnd?: string | null,
): News | undefined {
  const name = asWritten(course.title);
  const day = now?.expiresAt && dateWords(now.expiresAt);
  if (!was)
    return (
      now && {
        type: 'course.back',
        title: BACK,
        body: day ? inOneText([name, { en: `Open until ${day.en}`, hi: `${day.hi} तक खुला है` }]) : name,
      }
    );
  // No money moves by itself: whoever has paid for it reads whom to ask.
  const body = was.source !== 'enrol' ? inOneText([name, 'Ask the creator about what you paid']) : name;
  if (!now)
    return isDown(course)
      ? { type: 'course.archived', title: DOWN, body }
      : { type: 'course.closes', title: CLOSED, body };
  const isSooner = now.expiresAt && (!was.expiresAt || now.expiresAt < was.expiresAt);
  const isPutRight = toldEnd && was.expiresAt === toldEnd && now.expiresAt !== toldEnd;
  if (!isSooner && !isPutRight) return undefined;
  if (!day) return { type: 'course.stays_open', title: STAYS, body: name };
  return {
    type: 'course.closes',
    title: { en: `A course of yours closes on ${day.en}`, hi: `आपका एक कोर्स ${day.hi} को बंद हो जाएगा` },
    body: isSooner ? body : name,
  };
}

/** It no longer comes with what somebody pays for on the creator's website. */
export function tellClosed(
  world: World,
  { id: communityId }: StoredCommunity,
  course: StoredCourse,
  who: string,
) {
  if (learnerAccess(course, who).level === 'full') return;
  const news = { type: 'course.closes', title: CLOSED, body: asWritten(course.title) } as const;
  notify(world, who, { ...news, link: `/courses/${course.id}`, communityId });
}

const NEW_LINK = { en: 'The weekly live call has a new link', hi: 'हर हफ़्ते की लाइव कॉल का लिंक बदल गया है' };

/** Whoever has kept its first day free hears of another one. Once there is none any more, the first lesson tells. */
function beginNews(course: StoredCourse, before: Before, student: Student): News | undefined {
  const [was, now] = [before, course].map((each) => beginsOn(each, student));
  if (!now || now === was) return undefined;
  const day = dateWords(now);
  return {
    type: 'course.begins',
    title: { en: `A course of yours begins on ${day.en}`, hi: `आपका एक कोर्स ${day.hi} को शुरू होगा` },
    body: asWritten(course.title),
  };
}

/** The weekly call is at another time or in another room, there is one now, or none any more. */
function callNews(course: StoredCourse, { liveCall: before }: Before): News | undefined {
  const { title, liveCall } = course;
  const begins = beginsOn(course);
  const [was, now] = [before, liveCall].map((call) =>
    weeklyCalls(call, 8, begins).find((start) => !hasCome(start)),
  );
  if (was === now) {
    const isOtherRoom = before?.url && liveCall?.url && liveCall.url !== before.url;
    return isOtherRoom ? { type: 'course.call', title: NEW_LINK, body: asWritten(title) } : undefined;
  }
  const next = now && dayAndClock(now);
  return {
    type: 'course.call',
    title: next
      ? { en: `Live call every week from ${next.en}`, hi: `${next.hi} से हर हफ़्ते लाइव कॉल` }
      : { en: 'There is no weekly live call any more', hi: 'हर हफ़्ते की लाइव कॉल अब नहीं होगी' },
    body: asWritten(title),
  };
}

/**
 * People hear what a save has changed for them. Whoever has yet to begin hears only that they have lost the course, and
 * that it is back after it was taken down. Its creator, who sells it, hears when a helper takes it down, makes it free or
 * moves its weekly call.
 */
export function tellOfAccess(
  { world, me, community }: { world: World; me: Person; community: StoredCommunity },
  course: StoredCourse,
  before: Before,
) {
  holdDays(course);
  const tell = (personId: string, news: News) =>
    notify(world, personId, { ...news, link: `/courses/${course.id}`, communityId: community.id });
  const isOnTeam = (personId: string) =>
    world.communities.some((each) => each.creatorId === community.creatorId && isStaff(each, personId));
  const isFree = !isOver(course) && !course.price?.pricePaise && !isOnlyInPlans(course);
  const isBack = before.status === 'archived' && before.outSince !== null;
  const open = openTo(course);
  const call = callNews(course, before);
  for (const personId of new Set([...before.open.keys(), ...open.keys()])) {
    const [was, now] = [before.open.get(personId), open.get(personId)];
    const student = course.students.get(personId);
    if (!student && ((now ? was || !isBack : isFree) || isOnTeam(personId))) continue;
    const news = newsOf(course, was, now, student?.toldEnd);
    if (!news) {
      const other = student && now && (beginNews(course, before, student) ?? call);
      if (other) tell(personId, other);
      continue;
    }
    if (student && now) student.toldEnd = now.expiresAt;
    if (student && now?.expiresAt) noteHeard(student, now.expiresAt);
    tell(personId, news);
  }
  if (me.id === community.creatorId) return;
  const body = asWritten(course.title);
  if (isDown(course) && before.status !== 'archived' && course.outSince)
    tell(community.creatorId, { type: 'course.archived', title: DOWN, body });
  else if (isFree && before.price?.pricePaise)
    tell(community.creatorId, { type: 'course.free', title: FREE, body });
  else if (call && open.size > 0) tell(community.creatorId, call);
}
