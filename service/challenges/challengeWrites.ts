import { refuse, refuseFields } from '../frame/Refusal';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { asWritten } from '../frame/words';
import { DAY_MS } from '../frame/indiaDays';
import { renameOffers } from '../offerCards/renameOffers';
import { notify, whileWaiting } from '../people/notifications';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { groupBy, mayRead, mySide } from '../world/access';
import { blankChallenge, type StoredChallenge } from './StoredChallenge';
import { challengeView } from './challengeView';
import { ONE, challengeBy } from './challenges';
import { challengesOf } from './storedChallenges';
import { isUnderWay, mustHaveDaysLeft, runOf } from './storedChallenges';

function mustRun({ creatorId }: StoredCommunity, me: Person) {
  if (creatorId !== me.id) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
}

const textOrNone = (body: object, field: 'rules' | 'details' | 'measure', max: number) =>
  Reflect.get(body, field) == null ? null : checkText(body, field, { min: 0, max }) || null;

on('POST /v1/communities/{communityId}/challenges', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  mustRun(community, me);
  const all = challengesOf(community);
  const made = all.find(({ id }) => id === body.id);
  if (made?.status === 'ended') return challengeView(world, community, made, me);
  const startsAt = Date.parse(body.startsAt);
  if (Number.isNaN(startsAt)) refuseFields({ path: ['startsAt'], code: 'invalid_value' });
  const challenge: StoredChallenge = {
    ...blankChallenge,
    id: checkText(body, 'id', { max: 60 }),
    groupId: groupBy(community, body.groupId).id,
    title: checkText(body, 'title', { max: 120 }),
    startsAt: new Date(startsAt).toISOString(),
    days: checkWhole(body, 'days', { min: 1, max: 365 }),
    proOnly: body.proOnly === true,
    checkin: checkText(body, 'checkin', { max: 20 }),
    startTogether: body.startTogether !== false,
    anonymousLeaderboard: body.anonymousLeaderboard === true,
    certificate: body.certificate === true,
    repeatWeekly: body.repeatWeekly === true,
    postMinute: checkWhole(body, 'postMinute', { max: 1439 }),
    rules: textOrNone(body, 'rules', 5000),
    details: textOrNone(body, 'details', 13_000),
    measure: textOrNone(body, 'measure', 20),
    dailyTarget: typeof body.dailyTarget === 'number' && body.dailyTarget > 0 ? body.dailyTarget : null,
    dayTemplates: (body.dayTemplates ?? []).slice(0, 365),
    coverAssetId: body.coverAssetId ?? null,
    status: body.publish ? 'published' : 'draft',
    createdAt: new Date().toISOString(),
    checkins: [],
    signedUp: new Set(),
  };
  // One that repeats may go out between two runs.
  if (body.publish && !challenge.repeatWeekly) mustHaveDaysLeft(challenge);
  if (!made) keep(all, challenge);
  else {
    const { createdAt, checkins, signedUp } = made;
    Object.assign(made, challenge, { createdAt, checkins, signedUp });
  }
  return challengeView(world, community, made ?? challenge, me);
});

/** What was ended stays so. A draft whose first day has passed begins with the day on which it goes out. */
function publish(challenge: StoredChallenge) {
  const { status, repeatWeekly, startsAt } = challenge;
  if (status === 'ended') refuse(409, 'challenge.over', 'This challenge is over');
  const { today } = runOf(challenge);
  if (status === 'draft' && !repeatWeekly && today > 1)
    challenge.startsAt = new Date(Date.parse(startsAt) + (today - 1) * DAY_MS).toISOString();
  challenge.status = 'published';
}

/** Takes back the end that its creator names: an old press names an earlier one, or none. */
function goOn(challenge: StoredChallenge) {
  const ended = runOf(challenge);
  const now = runOf({ ...challenge, endedAt: undefined });
  if (!challenge.repeatWeekly) mustHaveDaysLeft(challenge, now);
  const today = now.before + now.today;
  const from = Math.max(ended.before + ended.today, now.before + 1);
  const closed = Array.from({ length: Math.max(0, today - from) }, (_, at) => from + at);
  challenge.closedDays = [...(challenge.closedDays ?? []), ...closed];
  challenge.endedAt = undefined;
  challenge.status = 'published';
}

const ENDED = { en: 'A challenge has ended early', hi: 'एक चैलेंज समय से पहले ख़त्म हो गया' };
const GOES_ON = {
  en: 'A challenge goes on. It was ended by mistake',
  hi: 'एक चैलेंज आगे चलेगा। वह गलती से ख़त्म हो गया था',
};

/** Tells those who are in that it has ended, or goes on after all. */
function tellOfEnd(world: World, community: StoredCommunity, challenge: StoredChallenge) {
  const { id, groupId, title, signedUp, endedAt } = challenge;
  const group = groupBy(community, groupId);
  for (const who of signedUp)
    if (mayRead(community, group, who))
      notify(world, who, {
        type: 'challenge.ended',
        title: endedAt ? ENDED : GOES_ON,
        body: asWritten(title),
        about: `end of ${id}`,
        until: whileWaiting(() => challenge.endedAt === endedAt),
        communityId: community.id,
        link: `/community/${community.id}/groups/${groupId}/challenges/${id}`,
      });
}

on(`PATCH ${ONE}`, ({ world, me, path, body }) => {
  const { community, challenge } = challengeBy(world, me, path);
  mustRun(community, me);
  if (body.title !== undefined) {
    challenge.title = checkText(body, 'title', { max: 120 });
    renameOffers(world, challenge);
  }
  if (body.rules !== undefined) challenge.rules = textOrNone(body, 'rules', 5000);
  if (body.details !== undefined) challenge.details = textOrNone(body, 'details', 13_000);
  if (body.coverAssetId !== undefined) challenge.coverAssetId = body.coverAssetId;
  if (body.status !== undefined) {
    const wasUnderWay = isUnderWay(challenge);
    if (checkOneOf(body, 'status', ['published', 'ended']) === 'ended') {
      challenge.endedAt ??= new Date().toISOString();
      challenge.status = 'ended';
      if (wasUnderWay) tellOfEnd(world, community, challenge);
    } else if (challenge.endedAt && body.endedAt === challenge.endedAt) {
      goOn(challenge);
      tellOfEnd(world, community, challenge);
    } else publish(challenge);
  }
  return challengeView(world, community, challenge, me);
});
