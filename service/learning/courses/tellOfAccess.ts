/*
 * Changes whether a course is taken down and tells its students what that, or a changed end date,
 * means for them. The functions that compare work on two states: the caller takes a snapshot with
 * accessNow, makes its change, then passes the snapshot in as before. Students who hear of an
 * earlier end are remembered in toldOfEnd, and tellLaterEnd speaks only to those. Notices of
 * reopening or a later end go through tellOpen, which also records the end date the student has
 * now heard.
 */
import { asWritten, inOneText, type Words } from '../../frame/words';
import { dateWords } from '../../people/beforeStart';
import { notify } from '../../people/notifications';
import type { Person } from '../../world/Person';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { learnerAccess, pausedMs } from './courseView';
import { noteHeard } from './remindOfEnd';
import type { StoredCourse, Student } from './StoredCourse';

/**
 * Has to be called before the change it is compared with. Someone who joins afterwards is missing
 * from the Map, and the functions below pass over them.
 */
export const accessNow = (course: StoredCourse) =>
  new Map([...course.students.keys()].map((id) => [id, learnerAccess(course, id)]));

/** No money moves by itself: whoever has bought it reads whom to ask. */
const withMoney = ({ title }: StoredCourse, source: string | null) =>
  source === 'purchase'
    ? inOneText([asWritten(title), 'Ask the creator about what you paid'])
    : asWritten(title);

/** Its creator, who sells it, hears of it as well when a helper did it. */
export function takeDown(world: World, me: Person, community: StoredCommunity, course: StoredCourse) {
  course.takenDownAt = new Date().toISOString();
  const tell = (personId: string, body: Words) =>
    notify(world, personId, {
      type: 'course.archived',
      title: { en: 'A course of yours was taken down', hi: 'आपका एक कोर्स हटा दिया गया' },
      body,
      link: `/courses/${course.id}`,
      communityId: community.id,
    });
  // Students whose access has already ended hear nothing, since they lose nothing.
  for (const [personId, { endedAt, source }] of course.students)
    if (!endedAt) tell(personId, withMoney(course, source));
  // A course with no outSince is taken down without a word to the creator, as is one the creator
  // takes down in person.
  if (course.outSince && me.id !== community.creatorId) tell(community.creatorId, asWritten(course.title));
}

function tellOpen(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  personId: string,
  title: Words,
) {
  const { expiresAt } = learnerAccess(course, personId);
  // The notice below names this day, so it is noted as heard. The person must be a student of the
  // course, which holds because the callers take the ids from course.students.
  if (expiresAt) noteHeard(course.students.get(personId)!, expiresAt);
  const day = expiresAt && dateWords(expiresAt);
  const name = asWritten(course.title);
  notify(world, personId, {
    type: 'course.back',
    title,
    body: day ? inOneText([name, { en: `Open until ${day.en}`, hi: `${day.hi} तक खुला है` }]) : name,
    link: `/courses/${course.id}`,
    communityId: community.id,
  });
}

const IS_BACK = { en: 'A course of yours is back', hi: 'आपका एक कोर्स वापस आ गया है' };

/** Whoever had it when it was taken down goes on with all their days. */
export function bringBack(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  before: ReturnType<typeof accessNow>,
) {
  const theirs = [...course.students].filter(([personId]) => before.get(personId)?.level === 'full');
  // Must run while takenDownAt is still set: the next line clears it, and with it the only record
  // here of when the pause began.
  for (const [, student] of theirs) student.pausedMs = pausedMs(student, course);
  course.takenDownAt = undefined;
  // Access is worked out afresh, now with the pause stored and the course back. Whoever still
  // lacks full access gets no notice.
  for (const [personId] of theirs)
    if (learnerAccess(course, personId).level === 'full')
      tellOpen(world, community, course, personId, IS_BACK);
}

/** They heard that it closes, and hear when that is put off or taken back. */
const toldOfEnd = new WeakSet<Student>();

export function tellLaterEnd(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  before: ReturnType<typeof accessNow>,
) {
  for (const [personId, { level, expiresAt }] of accessNow(course)) {
    const was = before.get(personId);
    // Passes over people who are new since the snapshot, who have no full access now, or who were
    // never told of an earlier end. toldOfEnd holds the Student object itself, so replacing that
    // object in the Map would lose the memory.
    if (!was || level !== 'full' || !toldOfEnd.has(course.students.get(personId)!)) continue;
    if (was.level !== 'full') tellOpen(world, community, course, personId, IS_BACK);
    else if (was.expiresAt && (!expiresAt || expiresAt > was.expiresAt))
      tellOpen(world, community, course, personId, {
        en: 'A course of yours stays open longer',
        hi: 'आपका एक कोर्स अब ज़्यादा दिन खुला रहेगा',
      });
  }
}

/** Those whom it closes to sooner than they knew. */
export function tellSoonerEnd(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  before: ReturnType<typeof accessNow>,
) {
  for (const [personId, { expiresAt, endedAt }] of accessNow(course)) {
    const was = before.get(personId);
    const end = expiresAt ?? endedAt;
    // Goes on only if a person with full access now has an end that is new or earlier. From the
    // 10th to the 5th is told, from no end to the 5th too; the 10th again or the 12th is not.
    if (was?.level !== 'full' || !end || (was.expiresAt && was.expiresAt <= end)) continue;
    const student = course.students.get(personId)!;
    noteHeard(student, end);
    toldOfEnd.add(student);
    const day = dateWords(end);
    notify(world, personId, {
      type: 'course.closes',
      title: endedAt
        ? { en: 'A course of yours has closed', hi: 'आपका एक कोर्स बंद हो गया' }
        : { en: `A course of yours closes on ${day.en}`, hi: `आपका एक कोर्स ${day.hi} को बंद हो जाएगा` },
      body: withMoney(course, was.source),
      link: `/courses/${course.id}`,
      communityId: community.id,
    });
  }
}
