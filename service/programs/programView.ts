import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { Program, ProgramDetail, ProgramProgress, ProgramRun } from '@/contract/programs';
import { withoutContacts } from '../chat/phrases';
import { hasBought, soldProduct } from '../money/bought';
import { productsOf } from '../market/storedProducts';
import { isStaff, may, membershipOf, personBy } from '../world/access';
import { firstNameOf } from '../world/names';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { daysSince, hasCome, inDays, weekdayOf } from '../frame/indiaDays';
import type { StoredDay, StoredProgram, StoredRun } from './storedPrograms';
import { tickOf } from './tickOf';

const MOST_QUOTES = 10;

/** What somebody bought stays theirs, whatever becomes of their place in the community. */
export const isBought = (
  community: StoredCommunity,
  { productId, keptBy = [] }: StoredProgram,
  personId: string,
) =>
  (!!productId && hasBought(community, productId, personId)) ||
  keptBy.some((kept) => kept.personId === personId && hasBought(community, kept.productId, personId));

export const isLocked = (community: StoredCommunity, program: StoredProgram, personId: string) =>
  !!program.productId &&
  !program.runs.get(personId)?.wasFree &&
  !may(community, personId, 'programs.manage') &&
  !isBought(community, program, personId);

/** Whoever is out, and has not bought it, has no page left on which to delete their photos: they go with them. */
export const showsPhotos = (community: StoredCommunity, program: StoredProgram, personId: string) =>
  isStaff(community, personId) ||
  membershipOf(community, personId) !== undefined ||
  isBought(community, program, personId);

/** What is not sold alone may still come in a bundle. */
function shelfOf(
  community: StoredCommunity,
  { productId }: StoredProgram,
): Pick<ProgramDetail, 'offSale' | 'bundleId'> {
  const products = productsOf(community);
  const own = products.find(({ id }) => id === productId);
  if (!own || own.status === 'active') return {};
  const bundle = products.find(
    (each) => each.status === 'active' && each.bundle?.items.some((item) => item.productId === productId),
  );
  return bundle ? { bundleId: bundle.id } : { offSale: true };
}

/** What is taken off the shelf is there for those alone who have it, or had begun it. */
export const isOffered = (community: StoredCommunity, program: StoredProgram, personId: string) =>
  program.publishedAt !== null &&
  (!shelfOf(community, program).offSale ||
    program.runs.has(personId) ||
    !isLocked(community, program, personId));

/** Whoever has bought it may rate it before they begin, too. */
export const mayRate = (community: StoredCommunity, program: StoredProgram, personId: string) =>
  !isLocked(community, program, personId) &&
  (program.runs.has(personId) || isBought(community, program, personId));

export function runOf(
  community: StoredCommunity,
  program: StoredProgram,
  personId: string,
): StoredRun | undefined {
  const run = program.runs.get(personId);
  return run && isLocked(community, program, personId)
    ? { ...run, stoppedAt: run.stoppedAt ?? new Date().toISOString() }
    : run;
}

/** Members see what was put out. */
export const isOut = ({ releasedTo = Infinity }: StoredProgram, { day }: StoredDay) => day <= releasedTo;

/**
 * So many empty days at the end are no rest: the coach writes them later. What goes out by itself says less: whatever is
 * longer than a weekend may be still to be written. Nobody rests from eating.
 */
const unwrittenDays = ({ wentOutAlone }: StoredProgram) => (wentOutAlone ? 3 : 7);

export const isToCome = (program: StoredProgram, day: StoredDay) =>
  !isOut(program, day) &&
  (day.items.length > 0 ||
    program.kind === 'meal' ||
    program.dayList.length - (program.releasedTo ?? 0) >= unwrittenDays(program));

/** A day of rest has nothing to tick: it is done once it has come. So is one that is still hidden. */
export const isDayDone = (program: StoredProgram, day: StoredDay, run: StoredRun) =>
  day.items.length > 0 && isOut(program, day)
    ? day.items.every(({ idx }) => run.ticks.has(tickOf(day.day, idx)))
    : day.day <= daysSince(run.startedOn) + 1;

export const isThrough = (program: StoredProgram, run: StoredRun) =>
  program.dayList.length > 0 && program.dayList.every((day) => isDayDone(program, day, run));

/** A last day without anything to tick ends the run by itself, on the morning on which it comes. */
function endOnRestDay(program: StoredProgram, run: StoredRun) {
  if (run.completedAt || run.stoppedAt || !isThrough(program, run)) return;
  const lastDay = addDays(run.startedOn, program.dayList.length - 1);
  run.completedAt = new Date(`${lastDay}T00:00:00+05:30`).toISOString();
}

export function runView(program: StoredProgram, run: StoredRun): ProgramRun {
  endOnRestDay(program, run);
  const { startedOn, completedAt, stoppedAt } = run;
  const daysDone = program.dayList.filter((day) => isDayDone(program, day, run)).length;
  return { startedOn, currentDay: Math.max(1, daysSince(startedOn) + 1), daysDone, completedAt, stoppedAt };
}

/** One that is still to come from a run before the payment takes none of the answers that this one brings. */
export const isPaidWith = (
  { boughtAt }: { boughtAt: string },
  { dayList }: StoredProgram,
  { createdAt, startedOn }: StoredProgram['checkins'][number],
) => createdAt > boughtAt && addDays(startedOn, dayList.length - 1) > indiaDate(Date.parse(boughtAt));

/** Each run asks anew, but a payment is for one answer to each week, unless days in a group that it opened still last. */
export function hasSent(
  community: StoredCommunity,
  program: StoredProgram,
  { startedOn }: StoredRun,
  who: string,
  week: number,
) {
  const { productId, checkins } = program;
  const isTheirs = ({ personId }: { personId: string }) => personId === who;
  const bought = productId ? soldProduct(community, productId).buyers.findLast(isTheirs) : undefined;
  const isOnce = bought && !bought.opened?.some(({ until }) => until && !hasCome(until));
  return checkins.some(
    (each) =>
      isTheirs(each) &&
      each.week === week &&
      (each.startedOn === startedOn || (isOnce && isPaidWith(bought, program, each))),
  );
}

/** People forget a Sunday: its check-in stays the one to send for so long, before the next takes its place. */
export const CHECKIN_LATE_DAYS = 3;

/** None lies outside the program. The last one stays open after the end until it is sent. */
export function nextCheckin(
  community: StoredCommunity,
  program: StoredProgram,
  run: StoredRun,
  personId: string,
) {
  const { checkinWeekday, dayList } = program;
  if (checkinWeekday === null || run.stoppedAt) return null;
  const now = run.completedAt ? Date.parse(run.completedAt) : Date.now();
  const from = [inDays(-CHECKIN_LATE_DAYS, now), run.startedOn].toSorted()[1]!;
  const lastDay = addDays(run.startedOn, dayList.length - 1);
  const next = addDays(from, (checkinWeekday - weekdayOf(from) + 7) % 7);
  const last = addDays(lastDay, -((weekdayOf(lastDay) - checkinWeekday + 7) % 7));
  const dueOn = next <= lastDay ? next : last;
  if (dueOn < run.startedOn) return null;
  const week = Math.floor((daysSince(run.startedOn) - daysSince(dueOn)) / 7) + 1;
  return { dueOn, submitted: hasSent(community, program, run, personId, week) };
}

export function progressView(
  community: StoredCommunity,
  program: StoredProgram,
  run: StoredRun,
  personId: string,
): ProgramProgress {
  const summary = runView(program, run);
  const done = program.dayList.slice(0, summary.currentDay).map((day) => isDayDone(program, day, run));
  // Today breaks no streak while it lasts.
  if (done.length === summary.currentDay && !done.at(-1)) done.pop();
  return {
    ...summary,
    streak: done.length - 1 - done.lastIndexOf(false),
    nextCheckin: nextCheckin(community, program, run, personId),
  };
}

/** What opens it costs what its product does, whoever changed that price last. */
export const priceOf = (
  community: StoredCommunity,
  { productId, sellPricePaise }: Pick<StoredProgram, 'productId' | 'sellPricePaise'>,
) => productsOf(community).find(({ id }) => id === productId)?.pricePaise ?? sellPricePaise;

/** What people pay to get it: the price of the bundle, where it is not sold alone. */
export function priceToGet(community: StoredCommunity, program: StoredProgram) {
  const { bundleId: productId } = shelfOf(community, program);
  return priceOf(community, productId ? { productId, sellPricePaise: null } : program);
}

export function programRow(community: StoredCommunity, program: StoredProgram, personId: string): Program {
  const { id, title, kind, description, checkinWeekday, productId, dayList, runs } = program;
  const { publishedAt, createdAt, coverKey, coachDietitian } = program;
  const run = runOf(community, program, personId);
  const hasOwnPrice =
    program.sellPricePaise !== null &&
    (!shelfOf(community, program).bundleId || may(community, personId, 'programs.manage'));
  const preview = dayList.find(({ freePreview }) => freePreview);
  const seconds = preview?.items.reduce((sum, item) => sum + (item.seconds ?? 0) * (item.sets ?? 1), 0) ?? 0;
  return {
    id,
    title,
    kind,
    description,
    checkinWeekday,
    productId,
    // Its own price is still there for whoever sets it.
    sellPricePaise: hasOwnPrice ? priceOf(community, program) : null,
    publishedAt,
    createdAt,
    coverKey,
    coachDietitian,
    days: dayList.length,
    pricePaise: priceToGet(community, program),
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
  const ratings = [...program.ratings].map(([id, rating]) => ({ id, ...rating }));
  const mine = program.ratings.get(personId);
  const dayList = program.dayList.map((stored) => {
    const { items, tip, ...day } = stored;
    const waits = items.length > 0 && !isOut(program, stored);
    const isSeen = canManage || !waits;
    const isOpen = isSeen && (!row.locked || day.freePreview);
    const shown = isOpen
      ? items.map((item) => ({
          ...item,
          swapped: item.swaps?.find((swap) => swap === run?.swaps?.get(tickOf(day.day, item.idx))),
          done: !!run?.ticks.has(tickOf(day.day, item.idx)),
        }))
      : [];
    return {
      ...day,
      tip: isOpen ? tip : null,
      itemCount: isSeen ? items.length : 0,
      waits: canManage && waits,
      toCome: isToCome(program, stored),
      items: shown,
    };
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
    ...shelfOf(community, program),
    rating: {
      average:
        ratings.length > 0 ? ratings.reduce((sum, { stars }) => sum + stars, 0) / ratings.length : null,
      count: ratings.length,
    },
    quotes: ratings
      .toSorted((a, b) => b.at.localeCompare(a.at))
      .flatMap(({ id, note, showName }) =>
        note
          ? [{ firstName: showName ? firstNameOf(personBy(world, id)) : null, note: withoutContacts(note) }]
          : [],
      )
      .slice(0, MOST_QUOTES),
    myRating: mine ? { stars: mine.stars, note: mine.note, showName: mine.showName } : null,
    canRate: mayRate(community, program, personId),
  };
}
