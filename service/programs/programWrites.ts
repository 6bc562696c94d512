/*
 * Takes what a coach changes in the programs of a community: a new program, its settings, or one
 * of its days. A timed pass also puts out further days by itself. Creating and changing both go
 * through write, which checks, applies and publishes, and then leaves price and product to
 * setPrice. What members can see hangs on releasedTo, the number of the last day that is out.
 * tellFollowers gets the program before and after, so the copy of the old state must be taken
 * before anything is assigned.
 */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { DayToSave, ProgramChange, ProgramKind, ProgramWeekBlock } from '@/contract/programs';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { daysSince } from '../frame/indiaDays';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { soldProduct } from '../money/bought';
import { assetBy } from '../uploads/storedAssets';
import { mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { setPrice } from './programPrice';
import { isOut, programView } from './programView';
import { firstDay } from './runs';
import { programsOf, type StoredDay, type StoredProgram, type StoredRun } from './storedPrograms';
import { followersOf, tellFollowers } from './tellFollowers';
import { tickOf } from './tickOf';

const PROGRAM = '/v1/communities/{communityId}/programs/{programId}';
const KINDS: readonly ProgramKind[] = ['workout', 'meal', 'practice'];
/**
 * This also limits how many blank days withDays can add in one go.
 */
const MOST_DAYS = 365;

/**
 * As it returns never, it can stand as the result of a function of whatever type, and nothing
 * after it runs.
 */
const wrong = (field: string): never => refuseFields({ path: [field], code: 'invalid_value' });

const blankDay = (day: number): StoredDay => ({ day, title: null, tip: null, freePreview: false, items: [] });

/** Days beyond the new end are kept aside, with all that was written into them. */
function withDays(program: StoredProgram, count: number) {
  // The days set aside follow straight on, so the joined list is in day order. Cut from 30 to 20
  // days, a program puts days 21 to 30 aside; set to 25, it gets days 21 to 25 back as they were.
  const all = [...program.dayList, ...program.laterDays];
  while (all.length < count) all.push(blankDay(all.length + 1));
  // These are new lists on purpose: a PATCH works on a shallow copy, and cutting the old list in
  // place would reach the stored program as well.
  program.dayList = all.slice(0, count);
  program.laterDays = all.slice(count);
}

/**
 * Text that is empty after the check is stored as null, like a null that was sent, so there is one
 * form for no text.
 */
const optional = (field: 'description' | 'details' | 'condition', max: number) => (sent: ProgramChange) =>
  sent[field] === null ? null : checkText(sent, field, { min: 0, max }) || null;

/**
 * checkText reads a named field, so each entry is wrapped in an object. Empty entries are allowed
 * and stay, so the others keep their places.
 */
const textsIn = (field: 'checkinMetrics' | 'weekPattern', most: number) => (sent: ProgramChange) => {
  const list = sent[field];
  return Array.isArray(list) && list.length <= most
    ? list.map((text) => checkText({ text }, 'text', { min: 0, max: 60 }))
    : wrong(field);
};

function blocksOf({ weekBlocks }: ProgramChange): ProgramWeekBlock[] {
  if (!Array.isArray(weekBlocks)) return wrong('weekBlocks');
  return weekBlocks.map((block) => {
    // Checked first, as it is the lower bound of the end: a block from 3 may end at 3, but not at
    // 2.
    const from = checkWhole(block, 'from', { min: 1, max: 53 });
    return {
      from,
      to: checkWhole(block, 'to', { min: from, max: 53 }),
      title: checkText(block, 'title', { max: 120 }),
      note: block.note === null ? null : checkText(block, 'note', { min: 0, max: 500 }) || null,
    };
  });
}

/**
 * These fields are stored just as their check returns them. The ones left out reach further, and
 * write or setPrice deals with them.
 */
type Plain = Exclude<keyof ProgramChange, 'days' | 'sellPricePaise' | 'productId' | 'publish' | 'release'>;

/**
 * The -? asks for a check for each plain field, so a new one in ProgramChange does not compile
 * until it is handled here or excluded above.
 */
const CHECKS: { [Field in Plain]-?: (sent: ProgramChange) => unknown } = {
  title: (sent) => checkText(sent, 'title', { max: 120 }),
  kind: (sent) => checkOneOf(sent, 'kind', KINDS),
  description: optional('description', 500),
  details: optional('details', 20_000),
  condition: optional('condition', 200),
  coverKey: ({ coverKey }) => coverKey ?? null,
  checkinWeekday: (sent) =>
    sent.checkinWeekday === null ? null : checkWhole(sent, 'checkinWeekday', { max: 7 }),
  checkinMetrics: textsIn('checkinMetrics', 12),
  weekBlocks: blocksOf,
  weekPattern: textsIn('weekPattern', 7),
  // Whatever is not exactly true, null included, is stored as false.
  mondayStart: ({ mondayStart }) => mondayStart === true,
};

/**
 * With items on days 1, 2 and 5 this is 5, and the empty days 3 and 4 count as rest. Without items
 * it is 0, as findLastIndex gives -1.
 */
const lastBuilt = ({ dayList }: StoredProgram) => dayList.findLastIndex(({ items }) => items.length > 0) + 1;

/** An empty day may be a day of rest, or still to be written: the coach says which, by releasing what is there. */
function mayGoOut(program: StoredProgram, isReleased: boolean) {
  // Of a list without days, every is true, so the test of lastBuilt is what stops a program that
  // has none.
  const isFull = program.dayList.every(({ items }) => items.length > 0);
  if (lastBuilt(program) === 0 || (!isReleased && !isFull))
    refuse(409, 'program.days_empty', 'Some days are still empty');
}

function write(world: World, community: StoredCommunity, program: StoredProgram, sent: ProgramChange) {
  // A field left undefined stays as it is, while null goes to its check, which may take it as
  // clearing the field.
  const fields = (Object.keys(CHECKS) as Plain[]).filter((field) => sent[field] !== undefined);
  const values = Object.fromEntries(fields.map((field) => [field, CHECKS[field](sent)]));
  const days = sent.days === undefined ? undefined : checkWhole(sent, 'days', { min: 1, max: MOST_DAYS });
  // Read before the changes, as setPrice compares it with the state after them.
  const wasOut = program.publishedAt !== null;
  // Publishing what is already out does nothing more, but a release counts each time and moves
  // releasedTo on to the last day with items.
  const goesOut = sent.release === true || (sent.publish === true && !program.publishedAt);
  Object.assign(program, values);
  if (days !== undefined) withDays(program, days);
  if (goesOut) {
    mayGoOut(program, sent.release === true);
    program.publishedAt ??= new Date().toISOString();
    // Empty days at the end stay beyond this number, so that isToCome can tell them from rest.
    program.releasedTo = lastBuilt(program);
    program.wentOutAlone = false;
  }
  // Coming after the release, this wins when one request asks for both.
  if (sent.publish === false) program.publishedAt = null;
  // This comes last, because it passes the new title and description on to the product and looks
  // at whether the program is out now.
  setPrice(world, community, program, sent, wasOut);
}

/** Whoever has to wait for a Monday has the groups that come with it for all their days. */
function countFromMonday(community: StoredCommunity, { productId, mondayStart }: StoredProgram) {
  if (!productId) return;
  // Midnight in India is 18:30 of the day before in UTC, which is how toISOString writes it.
  const monday = new Date(`${firstDay(true)}T00:00:00+05:30`).toISOString();
  soldProduct(community, productId).startsAt = mondayStart ? monday : null;
}

on('POST /v1/communities/{communityId}/programs', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'programs.manage');
  const program: StoredProgram = {
    id: nextId(),
    title: '',
    kind: 'workout',
    description: null,
    details: null,
    condition: null,
    checkinWeekday: null,
    checkinMetrics: [],
    weekBlocks: [],
    weekPattern: [],
    mondayStart: false,
    productId: null,
    sellPricePaise: null,
    publishedAt: null,
    createdAt: new Date().toISOString(),
    coverKey: null,
    coachDietitian: false,
    dayList: [],
    laterDays: [],
    runs: new Map(),
    ratings: new Map(),
    checkins: [],
  };
  const { title = '', kind, days = 0 } = body;
  // These are named so that leaving one out is not taken as no change: missing days become 0,
  // below the minimum of 1. A missing kind stays undefined, and the default above stands.
  write(world, community, program, { ...body, title, kind, days });
  // Only what has passed write gets into the list.
  keep(programsOf(community), program);
  countFromMonday(community, program);
  return programView(world, community, program, me.id);
});

/**
 * Gives the stored program itself, so what a caller assigns to it lasts.
 */
function managed(world: World, me: Person, path: { communityId: string; programId: string }) {
  const community = mayManage(world, me, path.communityId, 'programs.manage');
  const program = programsOf(community).find(({ id }) => id === path.programId);
  return program ? { community, program } : refuse(404, 'program.not_found', 'This is no longer there');
}

on(`PATCH ${PROGRAM}`, ({ world, me, path, body }) => {
  const { community, program } = managed(world, me, path);
  // What is refused halfway leaves all as it was.
  const changed = { ...program };
  write(world, community, changed, body ?? {});
  const before = { ...program };
  // Assigned into the same object, which is the one that the community's list holds.
  Object.assign(program, changed);
  countFromMonday(community, program);
  tellFollowers(world, community, before, program);
  return programView(world, community, program, me.id);
});

/**
 * Kept beside the program, so that neither its copies nor its views carry it.
 */
const lookedAt = keptFor((_program: StoredProgram) => ({ on: '' }));

/** Once a day, as its coach may be in the middle of writing. */
everySecond((world) => {
  const today = indiaDate();
  for (const community of world.communities)
    for (const program of programsOf(community)) {
      const looked = lookedAt(program);
      if (looked.on === today) continue;
      // Marked before the conditions, so a program with nothing to put out has had its turn as
      // well. What is written later that day waits for the next day's pass, or for a release.
      looked.on = today;
      // Stands before the conditions because the Monday to wait for moves on, whether or not there
      // are days to put out.
      countFromMonday(community, program);
      const next = program.dayList.find((day) => day.items.length > 0 && !isOut(program, day));
      // A run that began today is on day 1, so day 8 is due once 7 days have gone by. One follower
      // who has got that far is enough, and then all that is written goes out, not that day alone.
      const isThere = ({ run }: { run: StoredRun }) =>
        !run.completedAt && next && daysSince(run.startedOn) >= next.day - 1;
      if (!program.publishedAt || !next || !followersOf(community, program).some(isThere)) continue;
      const before = { ...program };
      program.releasedTo = lastBuilt(program);
      // With this set, isToCome takes three empty days at the end for unwritten instead of seven,
      // until the coach's next release clears it.
      program.wentOutAlone = true;
      tellFollowers(world, community, before, program);
    }
});

/**
 * Left out and empty both give undefined, so a caller needs one fallback for the two.
 */
const short = (item: object, field: string, max: number) =>
  (item as Record<string, unknown>)[field] === undefined
    ? undefined
    : checkText(item, field, { min: 0, max }) || undefined;

/**
 * No number is said by leaving the field out, as 0 is below the minimum.
 */
const count = (item: object, field: string) =>
  (item as Record<string, unknown>)[field] === undefined
    ? undefined
    : checkWhole(item, field, { min: 1, max: 100_000 });

function itemsOf(
  world: World,
  me: Person,
  { dayList, laterDays }: StoredProgram,
  before: StoredDay,
  sent: DayToSave['items'],
): StoredDay['items'] {
  if (!Array.isArray(sent) || sent.length > 60) return wrong('items');
  // Only ids of this same day are kept; any other gives way to a new one. carryTicks relies on
  // these ids to find an item again.
  const known = new Set(before.items.map(({ id }) => id));
  // A day that is copied keeps its clips, whoever has filmed them.
  const clips = new Set(
    [...dayList, ...laterDays].flatMap(({ items }) => items.map(({ mediaId }) => mediaId)),
  );
  return sent.map((item, idx) => {
    const mediaId = short(item, 'mediaId', 80) ?? null;
    // A clip that is new to the program has to belong to the asker. An id without an asset is
    // refused here, too.
    if (mediaId && !clips.has(mediaId) && assetBy(world, mediaId)?.ownerId !== me.id) wrong('mediaId');
    return {
      idx,
      id: item.id && known.has(item.id) ? item.id : nextId(),
      title: checkText(item, 'title', { max: 200 }),
      detail: short(item, 'detail', 200) ?? null,
      note: short(item, 'note', 500) ?? null,
      mediaId,
      sets: count(item, 'sets'),
      reps: count(item, 'reps'),
      seconds: count(item, 'seconds'),
      part: short(item, 'part', 40),
      productId: short(item, 'productId', 80),
      productName: short(item, 'productName', 200),
      swaps: item.swaps?.slice(0, 6).map((swap) => checkText({ swap }, 'swap', { max: 200 })),
    };
  });
}

/** What people have ticked and swapped stays with its item, wherever that stands now. Who had done the day has done it. */
function carryTicks({ runs }: StoredProgram, before: StoredDay, items: StoredDay['items']) {
  // Ticks and swaps are stored by day and position, so they are read by id, removed, and set again
  // at the new positions. If a and b, with b ticked, become b and a, the tick moves from 1 to 0.
  // Were the old one not removed first, a would look done.
  for (const { ticks, swaps } of runs.values()) {
    const chosen = new Map(before.items.map(({ id, idx }) => [id, swaps?.get(tickOf(before.day, idx))]));
    for (const { idx } of before.items) swaps?.delete(tickOf(before.day, idx));
    for (const { id, idx } of items) {
      // A choice that the item no longer offers is carried as well, but programView shows only one
      // that is still among its swaps.
      const swap = id && chosen.get(id);
      if (swap) swaps?.set(tickOf(before.day, idx), swap);
    }
    const ticked = new Set(
      before.items.flatMap(({ id, idx }) => (ticks.has(tickOf(before.day, idx)) ? [id] : [])),
    );
    // Without the test for length, a day of rest would count as done, and whatever is written into
    // it would be ticked for everybody. It must be read before the ticks are deleted.
    const wasDone =
      before.items.length > 0 && before.items.every(({ idx }) => ticks.has(tickOf(before.day, idx)));
    for (const { idx } of before.items) ticks.delete(tickOf(before.day, idx));
    for (const { id, idx } of items)
      if (wasDone || (id && ticked.has(id))) ticks.add(tickOf(before.day, idx));
  }
}

on(`PUT ${PROGRAM}/days/{day}`, ({ world, me, path, body }) => {
  const { community, program } = managed(world, me, path);
  // Days count from 1. Text that is no number finds nothing, and neither does a day that is set
  // aside beyond the end.
  const stored = program.dayList[Number(path.day) - 1];
  if (!stored) return refuse(404, 'program.day_not_found', 'This is no longer there');
  const items = itemsOf(world, me, program, stored, body.items);
  // A field that was not sent adds no key here, so the stored one survives the assignment; null
  // clears it.
  const words = {
    ...(body.title !== undefined && {
      title: body.title && (checkText(body, 'title', { min: 0, max: 120 }) || null),
    }),
    ...(body.tip !== undefined && {
      tip: body.tip && (checkText(body, 'tip', { min: 0, max: 500 }) || null),
    }),
  };
  // This needs the old items, so it goes before the assignment, and it comes after the checks, so
  // a refused save moves no ticks.
  carryTicks(program, stored, items);
  Object.assign(
    stored,
    words,
    { items },
    body.freePreview !== undefined && { freePreview: body.freePreview === true },
  );
  if (body.applyToAll)
    for (const day of program.dayList)
      if (day !== stored) {
        // Each day keeps its own ids by position, so ids are not repeated across days and
        // carryTicks finds the items again. Positions that the day did not have get new ids.
        const copies = items.map((item, idx) => ({ ...item, id: day.items[idx]?.id ?? nextId() }));
        carryTicks(program, day, copies);
        // The free preview is not copied: it stays a matter of the day that was sent.
        Object.assign(day, words, { items: copies });
      }
  return programView(world, community, program, me.id).dayList[stored.day - 1]!;
});
