import { addDays } from '@/contract/agreed/indiaDates';
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { asWritten, inOneText, type Words } from '../frame/words';
import { dayWords, lastDayWords } from '../frame/timeWords';
import { soldProduct } from '../money/bought';
import { notify } from '../people/notifications';
import { isStaff, membershipOf, whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { daysSince } from '../frame/indiaDays';
import {
  CHECKIN_LATE_DAYS,
  isBought,
  isOut,
  isThrough,
  isToCome,
  nextCheckin,
  runOf,
  runView,
} from './programView';
import { programsOf, type StoredProgram, type StoredRun } from './storedPrograms';

/** Whoever follows it, or has come to its end, and can still open it. */
export const followersOf = (community: StoredCommunity, program: StoredProgram) =>
  [...program.runs.keys()].flatMap((personId) => {
    const run = runOf(community, program, personId);
    const isHere = isStaff(community, personId) || membershipOf(community, personId);
    return run && !run.stoppedAt && (isHere || isBought(community, program, personId))
      ? { personId, run }
      : [];
  });

type Follower = ReturnType<typeof followersOf>[number];

/** Whoever has paid, and has yet to begin. */
function buyersToBegin(community: StoredCommunity, program: StoredProgram) {
  const { productId, keptBy = [], runs } = program;
  const buyers = [...(productId ? soldProduct(community, productId).buyers : []), ...keptBy];
  return [...new Set(buyers.map(({ personId }) => personId))].filter(
    (personId) => !runs.has(personId) && isBought(community, program, personId),
  );
}

function tell(
  world: World,
  community: StoredCommunity,
  { id, title }: StoredProgram,
  personId: string,
  type: `program.${string}`,
  body: Words,
  below = '',
) {
  notify(world, personId, {
    type,
    title: asWritten(community.name, title),
    body,
    communityId: community.id,
    link: `/community/${community.id}/programs/${id}${below}`,
  });
}

/** The last day on which members find something to do. */
const lastOut = (program: StoredProgram) =>
  program.dayList.findLast((day) => day.items.length > 0 && isOut(program, day))?.day ?? 0;

/** So long after their last day, whoever has paid still gets days that were missing. */
const LATE_DAYS = 30;

/** Who has read that days were cut off reads that they are back. */
function tellWhole(world: World, community: StoredCommunity, program: StoredProgram) {
  const { cut, dayList, publishedAt } = program;
  if (!cut || !publishedAt || dayList.length < cut.days) return [];
  delete program.cut;
  const told = cut.told.filter((personId) => isBought(community, program, personId));
  const news = { en: `It has ${cut.days} days again`, hi: `अब इसमें फिर से ${cut.days} दिन हैं` };
  for (const personId of told) tell(world, community, program, personId, 'program.whole', news);
  return told;
}

const NO_CHECKINS = inOneText([
  { en: 'There are no weekly check-ins any more', hi: 'अब हर हफ़्ते का चेक-इन नहीं होगा' },
  'Ask the creator about what you paid',
]);

/** New days open runs again, and whoever has paid hears of days that came late or were cut off. */
export function tellFollowers(
  world: World,
  community: StoredCommunity,
  before: StoredProgram,
  program: StoredProgram,
) {
  const [had, has] = [before.dayList.length, program.dayList.length];
  const [from, to] = [Math.min(before.releasedTo ?? had, had) + 1, lastOut(program)];
  const followers = followersOf(community, program);
  // Whoever has paid, and goes through it, or has yet to begin.
  const paidFor = () => [
    ...followers.flatMap(({ personId, run }) =>
      isBought(community, program, personId) && !runView(before, run).completedAt ? personId : [],
    ),
    ...buyersToBegin(community, program),
  ];
  if (before.checkinWeekday !== null && program.checkinWeekday === null && program.publishedAt)
    for (const personId of paidFor())
      tell(world, community, program, personId, 'program.no_checkins', NO_CHECKINS);
  if (has < had && before.publishedAt && program.publishedAt) {
    const news = {
      en: `It now has ${has === 1 ? '1 day' : `${has} days`} instead of ${had}`,
      hi: `अब इसमें ${had} की जगह ${has} दिन हैं`,
    };
    const body = inOneText([news, 'Ask the creator about the rest']);
    const told = paidFor();
    for (const personId of told) tell(world, community, program, personId, 'program.shorter', body);
    if (told.length > 0)
      program.cut = {
        days: program.cut?.days ?? had,
        told: [...new Set([...(program.cut?.told ?? []), ...told])],
      };
  }
  const backFor = tellWhole(world, community, program);
  if (from > to || !program.publishedAt) return;
  for (const { personId, run } of followers) {
    // Whoever had come to the end without these days goes on with them, unless all days are over for them.
    const daysOver = daysSince(run.startedOn) - has;
    const isOwed = from <= had && isBought(community, program, personId);
    if (daysOver >= (isOwed ? LATE_DAYS : 0) || isThrough(program, run)) continue;
    run.completedAt = null;
    if (daysOver >= 0 && !backFor.includes(personId))
      tell(world, community, program, personId, 'program.late_days', 'The missing days are there');
  }
}

/** Runs whose first day lies ahead. */
const toBegin = new WeakSet<StoredRun>();

/** All days are closed until then, and nobody else says that they are open. */
function tellOfStart(
  world: World,
  community: StoredCommunity,
  program: StoredProgram,
  { personId, run }: Follower,
) {
  if (daysSince(run.startedOn) < 0) toBegin.add(run);
  else if (toBegin.delete(run))
    tell(world, community, program, personId, 'program.begins', {
      en: 'Your first day is open',
      hi: 'आपका पहला दिन खुल गया है',
    });
}

/** The check-ins of which they were reminded, by their day. */
const remindedOf = keptFor((_run: StoredRun) => new Set<string>());

/** The coach's answer to each week is paid for, and goes with a check-in that is forgotten. The last one waits for them. */
function remindOfCheckin(
  world: World,
  community: StoredCommunity,
  program: StoredProgram,
  { personId, run }: Follower,
) {
  const { dueOn, submitted } = nextCheckin(community, program, run, personId) ?? {};
  if (!dueOn || submitted || daysSince(dueOn) < 1 || remindedOf(run).has(dueOn)) return;
  const isLast = addDays(dueOn, 7) >= addDays(run.startedOn, program.dayList.length);
  if (isLast || run.completedAt || !isBought(community, program, personId)) return;
  remindedOf(run).add(dueOn);
  const { en, hi } = lastDayWords(addDays(dueOn, CHECKIN_LATE_DAYS));
  const body = { en: `Your check-in is missing. Send it by ${en}`, hi: `आपका चेक-इन बाकी है। ${hi} तक भेजें` };
  tell(world, community, program, personId, 'program.checkin_missing', body, '/checkin');
}

everySecond((world) => {
  for (const community of world.communities)
    for (const program of programsOf(community))
      for (const follower of program.publishedAt ? followersOf(community, program) : []) {
        tellOfStart(world, community, program, follower);
        remindOfCheckin(world, community, program, follower);
      }
});

/** Up to which day the coach was asked to go on writing. */
const toldOf = keptFor((_program: StoredProgram) => new Set<number>());

/** Two days before the first follower comes to a day that isn't out. */
everySecond((world) => {
  for (const community of world.communities)
    for (const program of programsOf(community)) {
      const { releasedTo, publishedAt, dayList } = program;
      const missing = dayList.find((day) => isToCome(program, day));
      if (!releasedTo || !publishedAt || !missing || toldOf(program).has(releasedTo)) continue;
      const [first] = followersOf(community, program)
        .filter(({ run }) => !run.completedAt)
        .map(({ run }) => run.startedOn)
        .filter((startedOn) => daysSince(addDays(startedOn, missing.day - 1)) < 0)
        .toSorted();
      if (!first || daysSince(addDays(first, missing.day - 1)) < -2) continue;
      toldOf(program).add(releasedTo);
      const day = dayWords(addDays(first, releasedTo - 1));
      for (const who of whoMay(community, 'programs.manage'))
        tell(world, community, program, who, 'program.unwritten', {
          en: `The days that are out end on ${day.en}`,
          hi: `जो दिन आ चुके हैं, वे ${day.hi} को ख़त्म हो जाएँगे`,
        });
    }
});
