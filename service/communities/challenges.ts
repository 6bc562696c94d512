/*
 * Serves a community's challenges and lets people cheer a check-in. challengesOf builds the stored
 * challenge from DONE, and challengeView turns it into the contract's shape for the person who
 * asks, working out the day, the board and their own figures from the check-ins on each call. The
 * PUT and DELETE routes go through cheer, which writes into the objects that challengesOf returns,
 * so a cheer shows in later reads as long as keptFor hands back the same objects.
 */
import type { Challenge } from '@/contract/challenge';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { aliasOf } from '../world/names';
import { groupMember, mySide } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';

const DAY = 24 * 3_600_000;

interface StoredCheckin {
  id: string;
  personId: string;
  /**
   * Counts from 1: day 1 begins at startsAt, day 5 four days later.
   */
  day: number;
  note: string | null;
  /**
   * Ids of people, each at most once, as cheer takes a person out before it puts them in.
   */
  cheeredBy: string[];
  createdAt: string;
}

interface StoredChallenge {
  id: string;
  groupId: string;
  title: string;
  startsAt: string;
  days: number;
  status: Challenge['status'];
  checkins: StoredCheckin[];
}

/** Who has walked or run on which days; today some are still on their way. */
const DONE: [who: Parameters<typeof personId>[0], days: number[], note: string | null][] = [
  ['neha', [1, 2, 3, 4, 5], 'Two rounds of the park, one of them on purpose'],
  ['rohit', [1, 2, 4, 5], 'With the dog. The dog won.'],
  ['arjun', [2, 3, 4], null],
  ['lakshmi', [1, 2, 3, 4, 5], 'Walked to the temple, took the long way'],
  ['shabnam', [3, 4], null],
];

export const challengesOf = keptFor(({ handle, groups }: StoredCommunity): StoredChallenge[] => {
  const group = groups.find(({ id }) => id === demoId(`group ${handle} crew`));
  // A challenge belongs to a group, so a community without this one has an empty list.
  if (!group) return [];
  const startsAt = new Date(Date.parse(moment('4d 00:00'))).toISOString();
  const id = demoId(`challenge ${handle} steps`);
  // Day 5 alone carries a note and cheers. The length of the note modulo 5 is the number of
  // cheers: 46 characters for neha give 1, 39 for lakshmi give 4, no note gives none. Each
  // check-in is made 7 hours into its day.
  const checkins = DONE.flatMap(([who, days, note]) =>
    days.map((day) => ({
      id: demoId(`${id} ${who} ${day}`),
      personId: personId(who),
      day,
      note: day === 5 ? note : null,
      cheeredBy: day === 5 ? [0, 1, 2, 3].slice(0, (note?.length ?? 0) % 5).map(personId) : [],
      createdAt: new Date(Date.parse(startsAt) + (day - 1) * DAY + 7 * 3_600_000).toISOString(),
    })),
  );
  return [
    {
      id,
      groupId: group.id,
      title: 'Ten days by the river',
      startsAt,
      days: 10,
      status: 'published',
      checkins,
    },
  ];
});

/**
 * Goes back from the last day as long as the day before is there too. For 1, 2, 4, 5 it stops at
 * 4, which gives 5 - 4 + 1 = 2. The run ends at the last check-in, which need not be today; no
 * days give 0.
 */
function streakOf(days: number[]) {
  let first = Math.max(0, ...days);
  while (days.includes(first - 1)) first -= 1;
  return days.length ? Math.max(...days) - first + 1 : 0;
}

export function challengeView(community: StoredCommunity, challenge: StoredChallenge, me: Person): Challenge {
  // The check-ins stay out of the record, as they hold the ids of people; the reply names people
  // by alias.
  const { checkins, ...record } = challenge;
  const group = community.groups.find(({ id }) => id === challenge.groupId)!;
  const start = Date.parse(challenge.startsAt);
  // Day numbers start at 1, like those of the check-ins: 30 hours after the start is floor(1.25) +
  // 1 = 2. It goes on counting after the last day.
  const today = Math.floor((Date.now() - start) / DAY) + 1;
  const ofToday = checkins.filter(({ day }) => day === today);
  const daysOf = (id: string) => checkins.filter((each) => each.personId === id).map(({ day }) => day);
  const people = [...new Set(checkins.map((each) => each.personId))];
  // More days go first, then the longer streak: rohit with 4 days and a streak of 2 stands before
  // arjun with 3 and 3. The sort is stable, so equals stay in the order of their first check-in.
  const board = people
    .map((id) => ({
      alias: aliasOf(community, id),
      isMe: id === me.id,
      streak: streakOf(daysOf(id)),
      days: daysOf(id).length,
    }))
    .toSorted((a, b) => b.days - a.days || b.streak - a.streak);
  const mine = daysOf(me.id);
  // Places count from 1. Someone who isn't on the board gives -1 + 1 = 0, which becomes null.
  const rank = board.findIndex(({ isMe }) => isMe) + 1 || null;
  return {
    ...record,
    communityId: community.id,
    groupName: group.name,
    groupJoinMode: group.joinMode,
    coverAssetId: null,
    proOnly: false,
    productId: null,
    endsAt: new Date(start + challenge.days * DAY).toISOString(),
    checkin: 'note',
    startTogether: true,
    anonymousLeaderboard: false,
    certificate: true,
    dayTemplates: [],
    today,
    todayTemplate: null,
    participants: people.length,
    signedUp: people.length,
    finishers: 0,
    perfect: board.filter(({ days }) => days >= today).length,
    postMinute: 390,
    rules: null,
    details: null,
    repeatWeekly: false,
    runStartsAt: challenge.startsAt,
    reward: null,
    measure: null,
    dailyTarget: null,
    checkedInToday: ofToday.length,
    todayCheckins: ofToday.map(({ id, personId: by, note, cheeredBy, createdAt }) => ({
      id,
      alias: aliasOf(community, by),
      isMe: by === me.id,
      note,
      cheers: cheeredBy.length,
      cheered: cheeredBy.includes(me.id),
      createdAt,
    })),
    leaderboard: board,
    me: {
      inGroup: groupMember(group, me.id) !== undefined,
      joined: mine.length > 0,
      signedUp: mine.length > 0,
      streak: streakOf(mine),
      completedDays: mine,
      doneToday: mine.includes(today),
      badges: [],
      certificate: null,
      total: 0,
      rank,
      weekRank: rank,
      cheers: checkins
        .filter((each) => each.personId === me.id)
        .reduce((sum, { cheeredBy }) => sum + cheeredBy.length, 0),
    },
    createdAt: challenge.startsAt,
  };
}

on('GET /v1/communities/{communityId}/challenges', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return {
    challenges: challengesOf(community).map((challenge) => challengeView(community, challenge, me)),
  };
});

const CHEER = '/v1/communities/{communityId}/challenges/{challengeId}/checkins/{checkinId}/cheer';

function cheer(
  community: StoredCommunity,
  path: { challengeId: string; checkinId: string },
  me: Person,
  cheered: boolean,
) {
  const challenge = challengesOf(community).find(({ id }) => id === path.challengeId);
  const checkin = challenge?.checkins.find(({ id }) => id === path.checkinId);
  // An unknown challenge and an unknown check-in end in the same answer.
  if (!checkin) return refuse(404, 'checkin.not_found', 'This check-in is no longer there');
  // Taking the person out first makes both routes repeatable: a second PUT leaves one cheer, and a
  // DELETE without a cheer changes nothing.
  checkin.cheeredBy = [...checkin.cheeredBy.filter((id) => id !== me.id), ...(cheered ? [me.id] : [])];
  return { cheered };
}

on(`PUT ${CHEER}`, ({ world, me, path }) => cheer(mySide(world, me, path.communityId), path, me, true));
on(`DELETE ${CHEER}`, ({ world, me, path }) => cheer(mySide(world, me, path.communityId), path, me, false));
