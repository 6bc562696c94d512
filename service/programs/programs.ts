import type { RefusalCode } from '@/contract/refusals';
import type { Program, ProgramCheckin } from '@/contract/programs';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { communityBy, isStaff, may, mayManage, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { daysSince } from '../frame/indiaDays';
import { personIn } from '../world/personIn';
import {
  isBought,
  isLocked,
  isOffered,
  isThrough,
  programRow,
  programView,
  progressView,
  runOf,
  runView,
  showsPhotos,
} from './programView';
import { programsOf, type StoredProgram } from './storedPrograms';
import { tickOf } from './tickOf';

/*
 * Programs:
 *
 * 1. Whoever has begun a free program keeps it when it gets a price, also if they have stopped.
 * 2. Whoever got the money back reads that their run has stopped, and goes on with it once they pay again.
 * 3. Whoever has paid hears when a program gets fewer days, and when it has them again, and still gets days that
 *    come up to 30 days late.
 * 4. A check-in that was forgotten can be sent for three more days, and whoever has paid is reminded of it.
 * 5. The program that a member began last stands before the others, and one whose days are over behind them.
 * 6. What its creator takes off the shelf stays off it until they put it back, and only those who have it still see it.
 * 7. A payment brings one answer to each week's check-in, however often its buyer starts over. While days in a group
 *    that came with it last, each run has its own. Whoever is through, or has started over, can pay for the next ones.
 * 8. Whoever begins on a later day hears on that day that it has come.
 * 9. Days that are written but not put out go out on the first morning on which a member has come to them.
 * 10. Where all begin on a Monday, so do the days of the groups that come with it. Whoever first begins on a later day
 *     has them from that day on.
 * 11. Photos of a check-in are for its sender and the coaches; once the sender deletes them, or is out of the community
 *     without having bought the program, no coach opens them.
 * 12. A reply that a coach takes back is gone for its member, who waits for another one.
 */

type ProgramPath = { communityId: string; programId: string };

const gone = (code: RefusalCode) => refuse(404, code, 'This is no longer there');

/** All that are offered to them, for members; outsiders have only what they bought. */
function programsSeenBy(world: World, me: Person, communityId: string) {
  const community = communityBy(world, communityId);
  const out = programsOf(community).filter(
    (program) => isOffered(community, program, me.id) || may(community, me.id, 'programs.manage'),
  );
  const bought = out.filter((program) => isBought(community, program, me.id));
  const isIn = isStaff(community, me.id) || membershipOf(community, me.id);
  if (!isIn && bought.length === 0) mySide(world, me, communityId);
  return { community, programs: isIn ? out : bought };
}

export function programBy(world: World, me: Person, path: ProgramPath) {
  const { community, programs } = programsSeenBy(world, me, path.communityId);
  const program = programs.find(({ id }) => id === path.programId);
  if (!program) mySide(world, me, path.communityId);
  return { community, program: program ?? gone('program.not_found') };
}

/** The app shows the first one that its member follows as theirs for today. */
function placeOf({ myProgress, days }: Program) {
  if (!myProgress || myProgress.completedAt) return 0;
  if (myProgress.currentDay > days) return 1;
  return myProgress.stoppedAt || daysSince(myProgress.startedOn) < 0 ? 0 : -1;
}

const byStart = (a: Program, b: Program) =>
  (b.myProgress?.startedOn ?? '').localeCompare(a.myProgress?.startedOn ?? '');

on('GET /v1/communities/{communityId}/programs', ({ world, me, path }) => {
  const { community, programs } = programsSeenBy(world, me, path.communityId);
  const rows = programs.map((program) => programRow(community, program, me.id));
  return {
    programs: rows.toSorted((a, b) => placeOf(a) - placeOf(b) || (placeOf(a) < 0 ? byStart(a, b) : 0)),
  };
});

on('GET /v1/communities/{communityId}/programs/{programId}', ({ world, me, path }) => {
  const { community, program } = programBy(world, me, path);
  return programView(world, community, program, me.id);
});

on('GET /v1/communities/{communityId}/programs/{programId}/progress', ({ world, me, path }) => {
  const { community, program } = programBy(world, me, path);
  const run = runOf(community, program, me.id) ?? gone('program.not_started');
  return progressView(community, program, run, me.id);
});

function tick(world: World, me: Person, path: ProgramPath & { day: string; itemIdx: string }, done: boolean) {
  const { community, program } = programBy(world, me, path);
  const [day, idx] = [Number(path.day), Number(path.itemIdx)];
  const run = program.runs.get(me.id);
  if (isLocked(community, program, me.id)) refuse(403, 'program.locked', 'Buy the program first');
  if (!run || run.stoppedAt) return refuse(409, 'program.not_started', 'Start the program first');
  if (!program.dayList[day - 1]?.items.some((item) => item.idx === idx)) gone('program.item_not_found');
  if (day > daysSince(run.startedOn) + 1) refuse(409, 'program.day_ahead', 'This day has not come yet');
  if (done) run.ticks.add(tickOf(day, idx));
  else run.ticks.delete(tickOf(day, idx));
  // Items that the coach adds later take no finished run back.
  if (isThrough(program, run)) run.completedAt ??= new Date().toISOString();
  else if (!done) run.completedAt = null;
  return progressView(community, program, run, me.id);
}

on(
  'PUT /v1/communities/{communityId}/programs/{programId}/days/{day}/items/{itemIdx}/done',
  ({ world, me, path }) => tick(world, me, path, true),
);

on(
  'DELETE /v1/communities/{communityId}/programs/{programId}/days/{day}/items/{itemIdx}/done',
  ({ world, me, path }) => tick(world, me, path, false),
);

/** Newest first; of one person, or of all. */
export function checkinsOf(
  world: World,
  community: StoredCommunity,
  program: StoredProgram,
  onlyOf?: string,
): ProgramCheckin[] {
  return program.checkins
    .filter(({ personId }) => !onlyOf || personId === onlyOf)
    .map(({ personId, ...checkin }): ProgramCheckin => {
      const { name, alias } = personIn(world, community, personId);
      const stored = program.runs.get(personId);
      const run = stored?.startedOn === checkin.startedOn ? runView(program, stored) : undefined;
      return {
        ...checkin,
        ...(!onlyOf && !showsPhotos(community, program, personId) && { photos: [] }),
        programId: program.id,
        programTitle: program.title,
        previousMetrics: program.checkins.findLast(
          (each) =>
            each.personId === personId && each.startedOn === checkin.startedOn && each.week < checkin.week,
        )?.metrics,
        accountId: personId,
        memberName: name,
        alias,
        daysOnPlan: run && { done: run.daysDone, of: Math.min(run.currentDay, program.dayList.length) },
        state: checkin.coachReply ? 'replied' : 'awaiting',
      };
    })
    .toReversed();
}

on('GET /v1/communities/{communityId}/programs/{programId}/checkins/mine', ({ world, me, path }) => {
  const { community, program } = programBy(world, me, path);
  return { checkins: checkinsOf(world, community, program, me.id) };
});

on(
  'GET /v1/communities/{communityId}/checkins',
  ({ world, me, path, query: { state = 'awaiting', programId, accountId } }) => {
    const community = mayManage(world, me, path.communityId, 'programs.manage');
    const all = programsOf(community)
      .filter(({ id }) => !programId || id === programId)
      .flatMap((program) => checkinsOf(world, community, program))
      .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));
    return {
      checkins: all.filter((each) => each.state === state && (!accountId || each.accountId === accountId)),
      counts: { awaiting: all.filter((checkin) => checkin.state === 'awaiting').length },
    };
  },
);

on('GET /v1/communities/{communityId}/checkins/{checkinId}', ({ world, me, path }) => {
  const { community, programs } = programsSeenBy(world, me, path.communityId);
  const onlyOf = may(community, me.id, 'programs.manage') ? undefined : me.id;
  const checkins = programs.flatMap((program) => checkinsOf(world, community, program, onlyOf));
  return checkins.find(({ id }) => id === path.checkinId) ?? gone('checkin.not_found');
});
