/*
 * Handles what members and coaches change around a run: starting, stopping, restarting, rating,
 * swaps, check-ins and replies, and adds two rules on who may open a file. Member routes under a
 * program go through openProgram, and those that need a run through runBy, so a run must be
 * started before it can be stopped or checked in on. Coach routes ask for the right to manage
 * programs instead. The handlers change the stored program in place and build their answers from
 * it afterwards. A check-in carries the start day of its run, which ties the two together.
 */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { countFrom, soldProduct } from '../money/bought';
import { notify, whileWaiting } from '../people/notifications';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import { communityBy, may, mayManage, membershipOf, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import { mustNotBeSuspended } from '../world/suspension';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { daysSince, hasCome, inDays, weekdayOf } from '../frame/indiaDays';
import { checkinsOf, programBy } from './programs';
import { hasSent, isBought, isLocked, mayRate, programView, progressView, showsPhotos } from './programView';
import { programsOf, type StoredProgram, type StoredRun } from './storedPrograms';

const PROGRAM = '/v1/communities/{communityId}/programs/{programId}';
/**
 * Limits both how far ahead a start may be picked and how long after a payment the groups' days
 * may begin to count.
 */
const MOST_AHEAD = 90;
const MONDAY = 1;

interface ProgramPath {
  communityId: string;
  programId: string;
}

/**
 * Ticks begin empty, while the swaps Map is handed on itself, not copied, so the old and the new
 * run share it.
 */
const newRun = (startedOn: string, before?: StoredRun): StoredRun => ({
  startedOn,
  completedAt: null,
  stoppedAt: null,
  ticks: new Set(),
  // Whoever can't eat a dish can't eat it the second time either.
  swaps: before?.swaps,
  wasFree: before?.wasFree,
});

/**
 * A program that this person can't see is refused by programBy before the lock is looked at.
 */
function openProgram(world: World, me: Person, path: ProgramPath) {
  const found = programBy(world, me, path);
  if (isLocked(found.community, found.program, me.id)) refuse(403, 'program.locked', 'Buy the program first');
  return found;
}

/** The soonest on which somebody can begin; some programs begin on Mondays only. */
export const firstDay = (mondayStart: boolean) =>
  inDays(mondayStart ? (MONDAY + 7 - weekdayOf(indiaDate())) % 7 : 0);

function startDay(startOn: string | undefined, mondayStart: boolean) {
  // Without a chosen day it is today, or the next Monday: on a Wednesday (1 + 7 - 3) % 7 gives 5
  // days, on a Monday 7 % 7 gives 0.
  const day = startOn ?? firstDay(mondayStart);
  const ahead = -daysSince(day);
  // Today (0) and 90 days ahead pass, yesterday (-1) and 91 don't. Put as a negated range, it
  // would refuse NaN as well.
  if (!(ahead >= 0 && ahead <= MOST_AHEAD)) refuseFields({ path: ['startOn'], code: 'invalid_value' });
  if (mondayStart && weekdayOf(day) !== MONDAY)
    refuse(409, 'program.mondays', 'This program starts on Mondays');
  return day;
}

/** Whoever pays today for a plan that they begin after a wedding has its groups until the plan is over. */
function countFromStart(
  community: StoredCommunity,
  { productId, sellPricePaise, runs }: StoredProgram,
  who: string,
  startedOn: string,
) {
  // A month of coaching that brings a program along counts from its payment.
  if (!productId || sellPricePaise === null) return;
  const product = soldProduct(community, productId);
  // The last entry counts, so whoever paid again has the days of the newer payment moved.
  const bought = product.buyers.findLast(({ personId }) => personId === who);
  if (!bought) return;
  const paidOn = indiaDate(Date.parse(bought.boughtAt));
  const before = runs.get(who)?.startedOn ?? '';
  // A run that began between the payment and today has already set the count, so a later start
  // leaves it alone: paid on 10 March, begun on 12 March, begun anew on 1 April changes nothing. A
  // run from before the payment, or one still to come, lets the count move. Having no run gives
  // '', which sorts before any date.
  if (before >= paidOn && before <= indiaDate()) return;
  // A day that is put off again and again keeps no group open for ever.
  const from = [startedOn, addDays(paidOn, MOST_AHEAD)].toSorted()[0]!;
  // Paid on 1 March and put off to 20 June, the count begins on 30 May, 90 days after the payment.
  // Openings that have already ended stay as they are.
  for (const own of bought.opened ?? [])
    if (!hasCome(own.until)) countFrom(product, own, new Date(`${from}T00:00:00+05:30`).toISOString());
}

on(`POST ${PROGRAM}/start`, ({ world, me, path, body }) => {
  const { community, program } = openProgram(world, me, path);
  // A suspended community takes no new starts, except from those who have bought the program.
  if (!isBought(community, program, me.id)) mustNotBeSuspended(world, community.id);
  const startedOn = startDay(body?.startOn, program.mondayStart);
  const run = program.runs.get(me.id);
  const isRunning = run && !run.stoppedAt && !run.completedAt;
  // Whoever heard nothing back starts again; who has not begun yet may pick another day.
  if (isRunning && run.startedOn !== startedOn && run.startedOn <= indiaDate())
    refuse(409, 'program.running', 'You have begun this program');
  // Sending the same day again for a running program keeps the run and its ticks. A stopped or
  // finished run is replaced even on the same day.
  if (!isRunning || run.startedOn !== startedOn) {
    // Must come before the new run is stored, since it reads the earlier start day from
    // program.runs. The other way round, a start today would look like a run already begun, and
    // the count would not move.
    countFromStart(community, program, me.id, startedOn);
    program.runs.set(me.id, newRun(startedOn, run));
  }
  return progressView(community, program, program.runs.get(me.id)!, me.id);
});

/**
 * Asks just that a run exists; a stopped or finished one is returned too.
 */
const runBy = (world: World, me: Person, path: ProgramPath) => {
  const { community, program } = openProgram(world, me, path);
  const run = program.runs.get(me.id) ?? refuse(404, 'program.not_started', 'Start the program first');
  return { community, program, run };
};

on(`POST ${PROGRAM}/stop`, ({ world, me, path }) => {
  const { community, program, run } = runBy(world, me, path);
  // A second stop keeps the time of the first.
  run.stoppedAt ??= new Date().toISOString();
  return progressView(community, program, run, me.id);
});

on(`POST ${PROGRAM}/restart`, ({ world, me, path }) => {
  const { community, program, run } = runBy(world, me, path);
  // No day can be picked here: it is today, or the next Monday where the program asks for one. The
  // old run is replaced, so its ticks are gone.
  const again = newRun(startDay(undefined, program.mondayStart), run);
  program.runs.set(me.id, again);
  return progressView(community, program, again, me.id);
});

on(`POST ${PROGRAM}/rate`, ({ world, me, path, body }) => {
  const { community, program } = openProgram(world, me, path);
  if (!mayRate(community, program, me.id)) refuse(404, 'program.not_started', 'Start the program first');
  const stars = checkWhole(body, 'stars', { min: 1, max: 5 });
  // Null and an empty text are both stored as null.
  const note = body.note === null ? null : checkText(body, 'note', { min: 0, max: 1000 }) || null;
  const at = new Date().toISOString();
  // Once a rating was given as a buyer, rating again keeps that mark, even if the program no
  // longer counts as bought.
  const ofBuyer = program.ratings.get(me.id)?.ofBuyer || isBought(community, program, me.id);
  program.ratings.set(me.id, { stars, note, showName: body.showName === true, at, ofBuyer });
  return programView(world, community, program, me.id);
});

on(`PUT ${PROGRAM}/days/{day}/items/{itemIdx}/swap`, ({ world, me, path, body }) => {
  const { community, program, run } = runBy(world, me, path);
  // Days count from 1 and the list from 0, while an item is found by its idx, not by its place. A
  // day out of range finds nothing and ends in the 404 below.
  const item = program.dayList[Number(path.day) - 1]?.items.find(({ idx }) => idx === Number(path.itemIdx));
  if (!item) return refuse(404, 'program.item_not_found', 'This is no longer there');
  const key = `${path.day} ${path.itemIdx}`;
  run.swaps ??= new Map();
  // Null brings back the item as written; other values must be among the swaps that the item
  // itself lists.
  if (body.swap === null) run.swaps.delete(key);
  else if (item.swaps?.includes(body.swap)) run.swaps.set(key, body.swap);
  else refuseFields({ path: ['swap'], code: 'invalid_value' });
  return programView(world, community, program, me.id).dayList[Number(path.day) - 1]!;
});

on(`POST ${PROGRAM}/checkins`, ({ world, me, path, body }) => {
  const { community, program, run } = runBy(world, me, path);
  const week = checkWhole(body, 'week', { min: 1, max: 53 });
  if (hasSent(community, program, run, me.id, week))
    refuse(409, 'checkin.sent', 'This check-in is there already');
  const metrics = Object.entries(body.metrics ?? {});
  // One unknown key or one value that is no finite number refuses the whole check-in. Sending no
  // metrics passes.
  if (!metrics.every(([key, value]) => program.checkinMetrics.includes(key) && Number.isFinite(value)))
    refuseFields({ path: ['metrics'], code: 'invalid_value' });
  const photos = (body.photoUploadIds ?? []).map((uploadId, at) => {
    // An unknown id has no owner and gets the same 404 as somebody else's file, so the answer
    // doesn't tell which it was.
    if (assetBy(world, uploadId)?.ownerId !== me.id) refuse(404, 'asset.not_found', 'File not found');
    return { uploadId, url: `/v1/uploads/assets/${uploadId}/content`, slot: body.photoSlots?.[at] ?? null };
  });
  // Mood and note are checked while this object is built, before keep is called, so a bad one
  // stores nothing.
  const checkin = keep(program.checkins, {
    id: nextId(),
    personId: me.id,
    startedOn: run.startedOn,
    week,
    metrics: Object.fromEntries(metrics),
    photos,
    createdAt: new Date().toISOString(),
    ...(body.mood !== undefined && { mood: checkWhole(body, 'mood', { min: 1, max: 5 }) }),
    ...(body.note !== undefined && { note: checkText(body, 'note', { max: 2000 }) }),
  });
  // The notice waits as long as this very object is in the list without a reply. Later changes to
  // a check-in must therefore be made in place; a copy put in its stead would end the wait.
  for (const who of whoMay(community, 'programs.manage'))
    if (who !== me.id)
      notify(world, who, {
        type: 'program.checkin',
        title: asWritten(me.displayName, program.title),
        body: 'A check-in waits for your reply',
        // Many send theirs on the same day of the week.
        by: me.displayName,
        about: `checkin ${program.id}`,
        until: whileWaiting(() => program.checkins.includes(checkin) && !checkin.coachReply),
        linkToAll: `/community/${community.id}/programs/checkins`,
        communityId: community.id,
        link: `/community/${community.id}/programs/checkins/${checkin.id}`,
      });
  return checkinsOf(world, community, program, me.id).find(({ id }) => id === checkin.id)!;
});

on('DELETE /v1/communities/{communityId}/checkins/{checkinId}/photos', ({ world, me, path }) => {
  // Goes by the sender alone and asks for neither membership nor an open program, so whoever has
  // left can still delete their photos.
  const community = communityBy(world, path.communityId);
  for (const program of programsOf(community)) {
    const checkin = program.checkins.find(({ id, personId }) => id === path.checkinId && personId === me.id);
    if (!checkin) continue;
    // Coaches lose the files with this too, as the rule at the end of the file looks for the
    // upload id in this list.
    checkin.photos = [];
    return checkinsOf(world, community, program, me.id).find(({ id }) => id === checkin.id)!;
  }
  return refuse(404, 'checkin.not_found', 'This is no longer there');
});

on('DELETE /v1/communities/{communityId}/checkins/{checkinId}/reply', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'programs.manage');
  const checkin = programsOf(community)
    .flatMap(({ checkins }) => checkins)
    .find(({ id }) => id === path.checkinId);
  if (!checkin) return refuse(404, 'checkin.not_found', 'This is no longer there');
  // The adjustments go with the reply they belong to. With coachReply null the check-in reads as
  // awaiting again and can be answered anew.
  Object.assign(checkin, { coachReply: null, adjustments: [] });
  return { ok: true };
});

on('POST /v1/communities/{communityId}/checkins/{checkinId}/reply', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'programs.manage');
  for (const program of programsOf(community)) {
    const checkin = program.checkins.find(({ id }) => id === path.checkinId);
    if (!checkin) continue;
    const coachReply = checkText(body, 'reply', { max: 4000 });
    // Days must lie within the program: of 10 days, 10 passes and 11 is refused. One bad
    // adjustment stops the reply before anything is stored.
    const adjustments = (body.adjustments ?? []).map((each) => ({
      day: checkWhole(each, 'day', { min: 1, max: program.dayList.length }),
      note: checkText(each, 'note', { max: 500 }),
    }));
    // Said once more it changes nothing; a colleague's words stay.
    if (checkin.coachReply && checkin.coachReply !== coachReply)
      refuse(409, 'checkin.replied', 'This check-in has its reply already');
    // Read before the reply is stored, or it would be false each time. The member hears once of a
    // reply sent twice, and again when a new one follows one taken back.
    const isNew = !checkin.coachReply;
    Object.assign(checkin, { coachReply, adjustments });
    if (isNew)
      notify(world, checkin.personId, {
        type: 'program.reply',
        title: asWritten(community.name, program.title),
        body: 'Your coach has answered your check-in',
        communityId: community.id,
        link: `/community/${community.id}/programs/${program.id}/checkins/${checkin.id}`,
      });
    // Listed without a person, so the coach gets the photos just where showsPhotos still allows
    // it.
    return checkinsOf(world, community, program).find(({ id }) => id === checkin.id)!;
  }
  return refuse(404, 'checkin.not_found', 'This is no longer there');
});

// A clip is for those who may open its day.
opensFiles.push((world, personId, { id }) =>
  world.communities.some((community) =>
    programsOf(community).some(
      (program) =>
        (membershipOf(community, personId) || isBought(community, program, personId)) &&
        (program.publishedAt || may(community, personId, 'programs.manage')) &&
        program.dayList.some(
          ({ items, freePreview }) =>
            items.some(({ mediaId }) => mediaId === id) &&
            (freePreview || !isLocked(community, program, personId)),
        ),
    ),
  ),
);

// Photos of a body are for the person and the coaches, whatever the community.
opensFiles.push((world, personId, { id }) =>
  world.communities.some(
    (community) =>
      may(community, personId, 'programs.manage') &&
      programsOf(community).some((program) =>
        program.checkins.some(
          ({ photos, personId: sender }) =>
            photos.some(({ uploadId }) => uploadId === id) && showsPhotos(community, program, sender),
        ),
      ),
  ),
);
