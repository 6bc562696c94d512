import type { Challenge, NewChallenge } from '@/contract/challenge';
import { mustNotBeMuted } from '../chat/mustNotBeMuted';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten, say } from '../frame/words';
import { notify } from '../people/notifications';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import { aliasOf } from '../world/names';
import { groupBy, groupMember, mayRead, mySide } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const DAY = 24 * 3_600_000;

interface StoredCheckin {
  id: string;
  personId: string;
  day: number;
  note: string | null;
  amount: number | null;
  photoAssetId: string | null;
  aiLabelled: boolean;
  cheeredBy: string[];
  createdAt: string;
}

export interface StoredChallenge extends Omit<NewChallenge, 'publish'> {
  status: Challenge['status'];
  createdAt: string;
  checkins: StoredCheckin[];
  signedUp: Set<string>;
  /** When its creator ended it. */
  endedAt?: string;
}

/** Who has walked or run on which days; today some are still on their way. */
const DONE: [who: Parameters<typeof personId>[0], days: number[], note: string | null][] = [
  ['neha', [1, 2, 3, 4, 5], 'Two rounds of the park, one of them on purpose'],
  ['rohit', [1, 2, 4, 5], 'With the dog. The dog won.'],
  ['arjun', [2, 3, 4], null],
  ['lakshmi', [1, 2, 3, 4, 5], 'Walked to the temple, took the long way'],
  ['shabnam', [3, 4], null],
];

const blank = {
  proOnly: false,
  checkin: 'note',
  startTogether: true,
  anonymousLeaderboard: false,
  certificate: true,
  repeatWeekly: false,
  postMinute: 390,
  rules: null,
  details: null,
  measure: null,
  dailyTarget: null,
  dayTemplates: [],
  coverAssetId: null,
  status: 'published',
} satisfies Partial<StoredChallenge>;

type ToldChallenge = [
  key: string,
  group: string,
  title: string,
  starts: string,
  days: number,
  more: Partial<StoredChallenge>,
];

/** From ten days ago to a week ahead: each state that a person may meet. */
const RIVERSIDE: ToldChallenge[] = [
  ['steps', 'crew', 'Ten days by the river', '4d 00:00', 10, {}],
  [
    'first-mile',
    'first-5k',
    'Your first mile, every day',
    '+3d 00:00',
    14,
    { measure: 'minutes', dailyTarget: 15 },
  ],
  ['stretch', 'injuries', 'Stretch before bed', '+5d 00:00', 7, {}],
  ['early', 'crew', 'Up before the sun', '9d 00:00', 3, {}],
  ['hills', 'crew', 'Hills and more hills', '+20d 00:00', 21, { status: 'draft' }],
];

const prompt = (day: number, title: string, body: string, words: string) => ({
  day,
  title,
  body,
  checkin: 'photo',
  prompt: words,
  aiLabel: true,
});

/** A prompt a day, tried on one's own work. */
const PROMPTLY: ToldChallenge[] = [
  [
    'prompts',
    'clinic',
    'A week of small prompts',
    '2d 00:00',
    7,
    {
      checkin: 'photo',
      dayTemplates: [
        prompt(
          3,
          'Three lines instead of thirty',
          'Take the longest mail of your day.',
          'Sum this mail up in three lines: what is asked, by when, and what I should answer.',
        ),
        prompt(
          4,
          'Your week in a table',
          'Use your own calendar.',
          'Put these meetings into a table and mark those I could skip.',
        ),
      ],
    },
  ],
];

const TOLD: Partial<Record<string, ToldChallenge[]>> = { riverside: RIVERSIDE, promptly: PROMPTLY };

const DONE_IN: Partial<Record<string, typeof DONE>> = {
  steps: DONE,
  early: [['arjun', [1, 2, 3], null]],
  prompts: [
    ['sunita', [1, 2, 3], 'It even found the date that I had missed'],
    ['meera', [1, 2], null],
    ['dev', [2], null],
  ],
};

export const challengesOf = keptFor(({ handle, groups }: StoredCommunity): StoredChallenge[] =>
  (TOLD[handle] ?? []).flatMap(([key, groupKey, title, starts, days, more]) => {
    const group = groups.find(({ id }) => id === demoId(`group ${handle} ${groupKey}`));
    if (!group) return [];
    const startsAt = new Date(Date.parse(moment(starts))).toISOString();
    const id = demoId(`challenge ${handle} ${key}`);
    const checkins = (DONE_IN[key] ?? []).flatMap(([who, ofDays, note]) =>
      ofDays.map((day) => ({
        id: demoId(`${id} ${who} ${day}`),
        personId: personId(who),
        day,
        note: day === ofDays.at(-1) ? note : null,
        amount: null,
        photoAssetId: null,
        aiLabelled: false,
        cheeredBy: day === 5 ? [0, 1, 2, 3].slice(0, (note?.length ?? 0) % 5).map(personId) : [],
        createdAt: new Date(Date.parse(startsAt) + (day - 1) * DAY + 7 * 3_600_000).toISOString(),
      })),
    );
    const signedUp = new Set(checkins.map((each) => each.personId));
    return [
      {
        ...structuredClone({ ...blank, ...more }),
        id,
        groupId: group.id,
        title,
        startsAt,
        days,
        createdAt: startsAt,
        checkins,
        signedUp,
      },
    ];
  }),
);

const WEEK = 7;
const lengthOf = (days: number) => Math.ceil(days / WEEK) * WEEK;

/** The days of the run that is on. One that repeats begins anew with the week after its end. */
export function runOf({ startsAt, days, repeatWeekly, checkins, endedAt }: StoredChallenge) {
  const first = Date.parse(startsAt);
  const now = endedAt ? Date.parse(endedAt) : Date.now();
  const since = Math.floor((now - first) / DAY);
  const before = repeatWeekly && since > 0 ? since - (since % lengthOf(days)) : 0;
  return {
    start: first + before * DAY,
    today: since - before + 1,
    /** The days before this run. */
    before,
    checkins: checkins
      .map((each) => ({ ...each, day: each.day - before }))
      .filter(({ day }) => day >= 1 && day <= days),
  };
}

/** When its runs begin, those before a moment. */
export function runStarts({ startsAt, days, repeatWeekly, endedAt }: StoredChallenge, until: number) {
  const first = Date.parse(startsAt);
  const last = endedAt ? Math.min(until, Date.parse(endedAt)) : until;
  const more = repeatWeekly ? Math.max(0, Math.ceil((last - first) / (lengthOf(days) * DAY)) - 1) : 0;
  return Array.from({ length: more + 1 }, (_, run) => first + run * lengthOf(days) * DAY);
}

/** For whoever did every day of a run, once that is over; the newest. */
export function certificateOf(challenge: StoredChallenge, who: string) {
  const { id, certificate, startsAt, days, checkins } = challenge;
  if (!certificate) return null;
  const done = new Set(checkins.filter((each) => each.personId === who).map(({ day }) => day));
  const wasThere = (before: number) =>
    Array.from({ length: days }, (_, at) => before + at + 1).every((day) => done.has(day));
  for (let { before } = runOf(challenge); before >= 0; before -= lengthOf(days)) {
    const endsAt = Date.parse(startsAt) + (before + days) * DAY;
    if (endsAt <= Date.now() && wasThere(before))
      return {
        code: `CH-${id.slice(0, 4)}${who.slice(0, 4)}`.toUpperCase(),
        issuedAt: new Date(endsAt).toISOString(),
      };
  }
  return null;
}

function streakOf(days: number[]) {
  let first = Math.max(0, ...days);
  while (days.includes(first - 1)) first -= 1;
  return days.length ? Math.max(...days) - first + 1 : 0;
}

const SOMEBODY = { en: 'Member', hi: 'सदस्य' };

export function challengeView(community: StoredCommunity, challenge: StoredChallenge, me: Person): Challenge {
  const { checkins: _all, signedUp, endedAt: _endedAt, ...record } = challenge;
  const { start, today, checkins } = runOf(challenge);
  const group = community.groups.find(({ id }) => id === challenge.groupId)!;
  const ofToday = checkins.filter(({ day }) => day === today);
  // Whoever sends more on a day was there once.
  const daysOf = (id: string) => [
    ...new Set(checkins.filter((each) => each.personId === id).map(({ day }) => day)),
  ];
  const people = [...new Set(checkins.map((each) => each.personId))];
  const board = people
    .map((id) => ({
      // An open board shows names; an anonymous one shows nobody but the reader.
      alias:
        challenge.anonymousLeaderboard && id !== me.id ? say(SOMEBODY, me.locale) : aliasOf(community, id),
      isMe: id === me.id,
      streak: streakOf(daysOf(id)),
      days: daysOf(id).length,
    }))
    .toSorted((a, b) => b.streak - a.streak || b.days - a.days);
  const mine = daysOf(me.id);
  const rank = board.findIndex(({ isMe }) => isMe) + 1 || null;
  const isIn = (id: string) => groupMember(group, id) !== undefined;
  return {
    ...record,
    communityId: community.id,
    groupName: group.name,
    groupJoinMode: group.joinMode,
    productId: null,
    endsAt: new Date(start + challenge.days * DAY).toISOString(),
    today,
    todayTemplate: challenge.dayTemplates.find(({ day }) => day === today) ?? null,
    participants: people.length,
    signedUp: [...signedUp].filter(isIn).length,
    finishers: board.filter(({ days }) => days >= challenge.days).length,
    perfect: board.filter(({ days }) => days >= today).length,
    runStartsAt: new Date(start).toISOString(),
    reward: null,
    checkedInToday: new Set(ofToday.map((each) => each.personId)).size,
    // What people write and send there is for their group.
    todayCheckins: (mayRead(community, group, me.id) ? ofToday : []).map(
      ({ personId: by, day: _day, cheeredBy, ...told }) => ({
        ...told,
        alias: aliasOf(community, by),
        isMe: by === me.id,
        cheers: cheeredBy.length,
        cheered: cheeredBy.includes(me.id),
      }),
    ),
    leaderboard: board,
    me: {
      inGroup: isIn(me.id),
      joined: mine.length > 0,
      // Who left the group signs up anew, and is back in it.
      signedUp: signedUp.has(me.id) && isIn(me.id),
      streak: streakOf(mine),
      completedDays: mine,
      doneToday: mine.includes(today),
      badges: [],
      certificate: certificateOf(challenge, me.id),
      total: checkins
        .filter((each) => each.personId === me.id)
        .reduce((sum, { amount }) => sum + (amount ?? 0), 0),
      rank,
      weekRank: rank,
      cheers: checkins
        .filter((each) => each.personId === me.id)
        .reduce((sum, { cheeredBy }) => sum + cheeredBy.length, 0),
    },
  };
}

/** A draft is its creator's alone. */
const mayMeet = ({ creatorId }: StoredCommunity, { status }: StoredChallenge, me: Person) =>
  status !== 'draft' || creatorId === me.id;

on('GET /v1/communities/{communityId}/challenges', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const known = challengesOf(community).filter((challenge) => mayMeet(community, challenge, me));
  return { challenges: known.map((challenge) => challengeView(community, challenge, me)) };
});

const ONE = '/v1/communities/{communityId}/challenges/{challengeId}';

function challengeBy(world: World, me: Person, path: { communityId: string; challengeId: string }) {
  const community = mySide(world, me, path.communityId);
  const challenge = challengesOf(community).find(({ id }) => id === path.challengeId);
  if (!challenge || !mayMeet(community, challenge, me))
    return refuse(404, 'challenge.not_found', 'This challenge is no longer there');
  return { community, challenge };
}

function mustRun({ creatorId }: StoredCommunity, me: Person) {
  if (creatorId !== me.id) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
}

on(`GET ${ONE}`, ({ world, me, path }) => {
  const { community, challenge } = challengeBy(world, me, path);
  return challengeView(community, challenge, me);
});

const textOrNone = (body: object, field: 'rules' | 'details' | 'measure', max: number) =>
  Reflect.get(body, field) == null ? null : checkText(body, field, { min: 0, max }) || null;

on('POST /v1/communities/{communityId}/challenges', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  mustRun(community, me);
  const all = challengesOf(community);
  const made = all.find(({ id }) => id === body.id);
  if (made) return challengeView(community, made, me);
  const startsAt = Date.parse(body.startsAt);
  if (Number.isNaN(startsAt)) refuseFields({ path: ['startsAt'], code: 'invalid_value' });
  const challenge: StoredChallenge = {
    ...blank,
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
  if (body.publish) mustBePublishable(challenge);
  keep(all, challenge);
  return challengeView(community, challenge, me);
});

function mustHaveDaysLeft(challenge: StoredChallenge) {
  if (runOf(challenge).today > challenge.days) refuse(409, 'challenge.over', 'This challenge is over');
}

/** What was ended stays so. One that repeats may go out between two runs. */
function mustBePublishable(challenge: StoredChallenge) {
  if (challenge.status === 'ended') refuse(409, 'challenge.over', 'This challenge is over');
  if (!challenge.repeatWeekly) mustHaveDaysLeft(challenge);
}

/** Published, and with days to come. */
const isUnderWay = (challenge: StoredChallenge) =>
  challenge.status === 'published' && (challenge.repeatWeekly || runOf(challenge).today <= challenge.days);

function tellOfEarlyEnd(
  world: World,
  community: StoredCommunity,
  { id, groupId, title, signedUp }: StoredChallenge,
) {
  const group = groupBy(community, groupId);
  for (const who of signedUp)
    if (mayRead(community, group, who))
      notify(world, who, {
        type: 'challenge.ended',
        title: { en: 'A challenge has ended early', hi: 'एक चैलेंज समय से पहले ख़त्म हो गया' },
        body: asWritten(title),
        communityId: community.id,
        link: `/community/${community.id}/groups/${groupId}/challenges/${id}`,
      });
}

on(`PATCH ${ONE}`, ({ world, me, path, body }) => {
  const { community, challenge } = challengeBy(world, me, path);
  mustRun(community, me);
  if (body.title !== undefined) challenge.title = checkText(body, 'title', { max: 120 });
  if (body.rules !== undefined) challenge.rules = textOrNone(body, 'rules', 5000);
  if (body.details !== undefined) challenge.details = textOrNone(body, 'details', 13_000);
  if (body.coverAssetId !== undefined) challenge.coverAssetId = body.coverAssetId;
  if (body.status !== undefined) {
    const status = checkOneOf(body, 'status', ['published', 'ended']);
    if (status === 'published') mustBePublishable(challenge);
    else {
      if (isUnderWay(challenge)) tellOfEarlyEnd(world, community, challenge);
      challenge.endedAt ??= new Date().toISOString();
    }
    challenge.status = status;
  }
  return challengeView(community, challenge, me);
});

function taking(world: World, me: Person, path: { communityId: string; challengeId: string }) {
  const found = challengeBy(world, me, path);
  const { community, challenge } = found;
  const group = groupBy(community, challenge.groupId);
  if (!groupMember(group, me.id)) refuse(403, 'group.members_only', 'Join the group first');
  if (challenge.status !== 'published') refuse(409, 'challenge.over', 'This challenge is over');
  mustHaveDaysLeft(challenge);
  return found;
}

on(`PUT ${ONE}/signup`, ({ world, me, path }) => {
  const { community, challenge } = taking(world, me, path);
  challenge.signedUp.add(me.id);
  return challengeView(community, challenge, me);
});

on(`DELETE ${ONE}/signup`, ({ world, me, path }) => {
  const { community, challenge } = taking(world, me, path);
  challenge.signedUp.delete(me.id);
  return challengeView(community, challenge, me);
});

on(`POST ${ONE}/checkin`, ({ world, me, path, body }) => {
  const { community, challenge } = taking(world, me, path);
  const run = runOf(challenge);
  const day = run.before + run.today;
  if (day < 1) refuse(409, 'challenge.not_begun', 'This challenge has not begun yet');
  const { assetId, amount = null, aiLabelled = false } = body ?? {};
  if (amount !== null && (typeof amount !== 'number' || !(amount >= 0) || amount > 1e6))
    refuseFields({ path: ['amount'], code: 'invalid_value' });
  if (assetId && assetBy(world, assetId)?.ownerId !== me.id) refuse(404, 'asset.not_found', 'File not found');
  const note = body?.note === undefined ? null : checkText(body, 'note', { min: 0, max: 1000 }) || null;
  if (note) mustNotBeMuted(community, me);
  const photoAssetId = assetId ?? null;
  // New words or a new photo stand for themselves. An amount alone, or what was sent once more, joins what is there.
  const before = challenge.checkins.find(
    (each) =>
      each.personId === me.id &&
      each.day === day &&
      ((!note && !photoAssetId) || (each.note === note && each.photoAssetId === photoAssetId)),
  );
  if (before) {
    if (amount !== null) before.amount = (before.amount ?? 0) + amount;
  } else
    challenge.checkins.push({
      id: nextId(),
      personId: me.id,
      day,
      note,
      amount,
      photoAssetId,
      aiLabelled,
      cheeredBy: [],
      createdAt: new Date().toISOString(),
    });
  challenge.signedUp.add(me.id);
  return challengeView(community, challenge, me);
});

opensFiles.push((world, who, { id }) =>
  world.communities.some((community) =>
    challengesOf(community).some(
      ({ groupId, checkins }) =>
        checkins.some(({ photoAssetId }) => photoAssetId === id) &&
        mayRead(community, groupBy(community, groupId), who),
    ),
  ),
);

const CHEER = '/v1/communities/{communityId}/challenges/{challengeId}/checkins/{checkinId}/cheer';

function cheer(
  community: StoredCommunity,
  path: { challengeId: string; checkinId: string },
  me: Person,
  cheered: boolean,
) {
  const challenge = challengesOf(community).find(({ id }) => id === path.challengeId);
  const reads = challenge && mayRead(community, groupBy(community, challenge.groupId), me.id);
  const checkin = reads && challenge.checkins.find(({ id }) => id === path.checkinId);
  if (!checkin) return refuse(404, 'checkin.not_found', 'This check-in is no longer there');
  checkin.cheeredBy = [...checkin.cheeredBy.filter((id) => id !== me.id), ...(cheered ? [me.id] : [])];
  return { cheered };
}

on(`PUT ${CHEER}`, ({ world, me, path }) => cheer(mySide(world, me, path.communityId), path, me, true));
on(`DELETE ${CHEER}`, ({ world, me, path }) => cheer(mySide(world, me, path.communityId), path, me, false));
