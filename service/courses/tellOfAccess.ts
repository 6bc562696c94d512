import type { CourseAccess } from '@/contract/courses';
import { asWritten, inOneText, type Words } from '../frame/words';
import { dateWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { learnerAccess, pausedMs } from './courseView';
import { noteHeard } from './remindOfEnd';
import type { StoredCourse } from './StoredCourse';

const isDown = ({ status }: StoredCourse) => status === 'archived';

/** The students who can learn in it now. */
export const openTo = (course: StoredCourse) =>
  new Map(
    [...(isDown(course) ? [] : course.students.keys())].flatMap((personId): [string, CourseAccess][] => {
      const access = learnerAccess(course, personId);
      return access.level === 'full' ? [[personId, access]] : [];
    }),
  );

/** Nobody loses the days on which it was taken down. */
function holdDays(course: StoredCourse) {
  for (const student of course.students.values()) student.pausedMs = pausedMs(student, course);
  course.takenDownAt = isDown(course) ? new Date().toISOString() : undefined;
}

const DOWN = { en: 'A course of yours was taken down', hi: 'आपका एक कोर्स हटा दिया गया' };
const CLOSED = { en: 'A course of yours has closed', hi: 'आपका एक कोर्स बंद हो गया' };
const BACK = { en: 'A course of yours is back', hi: 'आपका एक कोर्स वापस आ गया है' };

interface News {
  type: `course.${string}`;
  title: Words;
  body: Words;
}

/** What a save has changed for somebody: one alert at most. */
function newsOf(course: StoredCourse, was?: CourseAccess, now?: CourseAccess): News | undefined {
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
  // No money moves by itself: whoever has bought it reads whom to ask.
  const body = was.source === 'purchase' ? inOneText([name, 'Ask the creator about what you paid']) : name;
  if (!now)
    return isDown(course)
      ? { type: 'course.archived', title: DOWN, body }
      : { type: 'course.closes', title: CLOSED, body };
  const isSooner = now.expiresAt && (!was.expiresAt || now.expiresAt < was.expiresAt);
  return isSooner && day
    ? {
        type: 'course.closes',
        title: { en: `A course of yours closes on ${day.en}`, hi: `आपका एक कोर्स ${day.hi} को बंद हो जाएगा` },
        body,
      }
    : undefined;
}

/** Students hear what a save has changed for them. Its creator, who sells it, hears when a helper takes it down. */
export function tellOfAccess(
  { world, me, community }: { world: World; me: Person; community: StoredCommunity },
  course: StoredCourse,
  before: { status: StoredCourse['status']; open: ReturnType<typeof openTo> },
) {
  holdDays(course);
  const tell = (personId: string, news: News) =>
    notify(world, personId, { ...news, link: `/courses/${course.id}`, communityId: community.id });
  const open = openTo(course);
  for (const [personId, student] of course.students) {
    const now = open.get(personId);
    const news = newsOf(course, before.open.get(personId), now);
    if (!news) continue;
    if (now?.expiresAt) noteHeard(student, now.expiresAt);
    tell(personId, news);
  }
  const isTakenDown = isDown(course) && before.status !== 'archived';
  if (isTakenDown && course.outSince && me.id !== community.creatorId)
    tell(community.creatorId, { type: 'course.archived', title: DOWN, body: asWritten(course.title) });
}
