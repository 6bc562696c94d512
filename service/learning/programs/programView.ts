/*
 * Works out what one person sees of a program: whether it is locked, what it costs, how far their
 * run has come and which days show their items. programRow gives the short form and programView
 * builds on it, adding days, ratings and quotes. Done days are not stored but derived from the
 * run's ticks and start date through isDayDone, which feeds both the count and the streak.
 */
import type { Program, ProgramDetail, ProgramProgress, ProgramRun } from '@/contract/programs';
import { hasBought } from '../../creators/sales';
import { productsOf } from '../../market/storedProducts';
import { may, personBy } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { addDays, daysSince, indiaDate, weekdayOf } from '../indiaDays';
import type { StoredDay, StoredProgram, StoredRun } from './storedPrograms';
import { tickOf } from './tickOf';

/**
 * A program without a product is open to everyone. With one, it opens for those who manage
 * programs, have bought the product or are listed in keptBy.
 */
export const isLocked = (
  community: StoredCommunity,
  { productId, keptBy }: StoredProgram,
  personId: string,
) =>
  !!productId &&
  !may(community, personId, 'programs.manage') &&
  !hasBought(community, productId, personId) &&
  !keptBy?.includes(personId);

/** A day of rest has nothing to tick: it is done once it has come. */
export const isDayDone = ({ day, items }: StoredDay, run: StoredRun) =>
  items.length > 0
    ? items.every(({ idx }) => run.ticks.has(tickOf(day, idx)))
    : day <= daysSince(run.startedOn) + 1;

export function runView({ dayList }: StoredProgram, run: StoredRun): ProgramRun {
  const { startedOn, completedAt, stoppedAt } = run;
  const daysDone = dayList.filter((day) => isDayDone(day, run)).length;
  // The start date itself is day 1, and a start still ahead also gives 1. The number is not
  // capped, so it runs past the last day of the program.
  return { startedOn, currentDay: Math.max(1, daysSince(startedOn) + 1), daysDone, completedAt, stoppedAt };
}

function nextCheckin({ checkinWeekday, checkins }: StoredProgram, run: StoredRun, personId: string) {
  if (checkinWeekday === null || run.completedAt || run.stoppedAt) return null;
  // Dates in the form 2026-03-09 sort correctly as text, so the second of the two is the later
  // one: no check-in falls due before the run starts.
  const from = [indiaDate(), run.startedOn].toSorted()[1]!;
  // The first matching weekday from that date on, which may be the date itself. From a Wednesday
  // (3) to a Monday (1) it is (1 - 3 + 7) % 7 = 5 days.
  const dueOn = addDays(from, (checkinWeekday - weekdayOf(from) + 7) % 7);
  // The difference is the number of days from start to due date. 6 days gives week 1, 7 gives week
  // 2.
  const week = Math.floor((daysSince(run.startedOn) - daysSince(dueOn)) / 7) + 1;
  return {
    dueOn,
    submitted: checkins.some((checkin) => checkin.personId === personId && checkin.week === week),
  };
}

export function progressView(program: StoredProgram, run: StoredRun, personId: string): ProgramProgress {
  const summary = runView(program, run);
  // Cuts off the days ahead, so that they cannot count as gaps. Relies on dayList being in order
  // from day 1.
  const done = program.dayList.slice(0, summary.currentDay).map((day) => isDayDone(day, run));
  // Today breaks no streak while it lasts.
  if (done.length === summary.currentDay && !done.at(-1)) done.pop();
  // Counts the days after the last gap: done, missed, done, done gives 4 - 1 - 1 = 2. Without a
  // gap lastIndexOf is -1 and the whole length counts.
  return {
    ...summary,
    streak: done.length - 1 - done.lastIndexOf(false),
    nextCheckin: nextCheckin(program, run, personId),
  };
}

/** What opens it costs what its product does, whoever changed that price last. */
export const priceOf = (community: StoredCommunity, { productId, sellPricePaise }: StoredProgram) =>
  productsOf(community).find(({ id }) => id === productId)?.pricePaise ?? sellPricePaise;

export function programRow(community: StoredCommunity, program: StoredProgram, personId: string): Program {
  const { id, title, kind, description, checkinWeekday, productId, dayList, runs } = program;
  const { publishedAt, createdAt, coverKey, coachDietitian } = program;
  const run = runs.get(personId);
  const pricePaise = priceOf(community, program);
  const preview = dayList.find(({ freePreview }) => freePreview);
  // Items without seconds add nothing, and missing sets count as one. Three sets of 40 seconds and
  // one of 60 make 180, shown as 3 minutes; a total that rounds to 0 is shown as null.
  const seconds = preview?.items.reduce((sum, item) => sum + (item.seconds ?? 0) * (item.sets ?? 1), 0) ?? 0;
  return {
    id,
    title,
    kind,
    description,
    checkinWeekday,
    productId,
    sellPricePaise: program.sellPricePaise === null ? null : pricePaise,
    publishedAt,
    createdAt,
    coverKey,
    coachDietitian,
    days: dayList.length,
    pricePaise,
    locked: isLocked(community, program, personId),
    forMe: publishedAt !== null,
    enrolledCount: runs.size,
    previewDay: preview ? { minutes: Math.round(seconds / 60) || null } : null,
    myProgress: run ? runView(program, run) : null,
  };
}

export function programView(
  world: World,
  community: StoredCommunity,
  program: StoredProgram,
  personId: string,
): ProgramDetail {
  const { details, condition, checkinMetrics, weekBlocks, weekPattern, mondayStart, runs } = program;
  const row = programRow(community, program, personId);
  const run = runs.get(personId);
  const canManage = may(community, personId, 'programs.manage');
  const ratings = [...runs].flatMap(([id, { rating }]) => (rating ? [{ id, ...rating }] : []));
  // Items and tip are taken out of the day so that the spread below cannot carry them to someone
  // who may not see them. A field newly added to StoredDay does pass through to every reader.
  const dayList = program.dayList.map(({ items, tip, ...day }) => {
    const isOut = canManage || day.day <= (program.releasedTo ?? Infinity);
    // Being released comes first: a free preview day beyond releasedTo stays shut. A released but
    // locked day still tells its number of items, while the items and the tip are held back.
    const isOpen = isOut && (!row.locked || day.freePreview);
    const shown = isOpen
      ? items.map((item) => ({
          ...item,
          swapped: item.swaps?.find((swap) => swap === run?.swaps?.get(tickOf(day.day, item.idx))),
          done: !!run?.ticks.has(tickOf(day.day, item.idx)),
        }))
      : [];
    return { ...day, tip: isOpen ? tip : null, itemCount: isOut ? items.length : 0, items: shown };
  });
  return {
    ...row,
    details,
    condition,
    checkinMetrics,
    weekBlocks,
    weekPattern,
    mondayStart,
    dayList,
    canManage,
    rating: {
      average:
        ratings.length > 0 ? ratings.reduce((sum, { stars }) => sum + stars, 0) / ratings.length : null,
      count: ratings.length,
    },
    quotes: ratings.flatMap(({ id, note, showName }) =>
      note && showName ? [{ firstName: personBy(world, id).displayName.split(' ')[0]!, note }] : [],
    ),
    myRating: run?.rating ?? null,
    canRate: !!run && !row.locked,
  };
}
