/*
 * Builds the sample tournaments for two demo communities, picked by handle. Dates are counted from
 * today, so the cups stay upcoming or past whenever the data is made. Players come from the
 * community's own memberships, and each cup is a full StoredTournament made from a base with a few
 * fields replaced.
 */
import { randomInt } from 'node:crypto';
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { SquadPlayer, TournamentSquad } from '@/contract/tournaments';
import { demoId } from '../frame/ids';
import { inDays, weekdayOf } from '../frame/indiaDays';
import type { StoredCommunity } from '../world/StoredCommunity';
import { membershipOf } from '../world/access';
import { personId } from '../world/people';
import type { StoredTournament } from './StoredTournament';

/** At 22:00 in India, so many days from today. */
const nightIn = (days: number) => new Date(`${inDays(days)}T22:00:00+05:30`).toISOString();

/** From today; a whole week on a Sunday. */
const daysToSunday = () => 7 - weekdayOf(indiaDate());

/**
 * Needs the demo person 'dev' to be a member already, as the membership is read without a check.
 * The captain is also listed among the players.
 */
function nightCup(community: StoredCommunity): StoredTournament {
  const { id, alias } = membershipOf(community, personId('dev'))!;
  const captain = { membershipId: id, alias, ign: 'ChaiSniper' };
  return {
    id: demoId('tournament respawn night cup'),
    title: 'After-dinner cup',
    game: 'Last Island',
    format: 'squad',
    squadSize: 4,
    maxSquads: 16,
    entryFeePaise: 0,
    startsAt: nightIn(2),
    revealAt: null,
    joinBy: null,
    registrationClosesAt: null,
    resultsAt: null,
    room: null,
    prizes: [{ place: 'Winner', prize: '₹2,000' }],
    sponsor: null,
    rules: 'Phones only · No emulators\nBe in the room on time',
    details: null,
    maps: ['Harbour', 'Dunes'],
    matchCount: 3,
    currentMatch: null,
    status: 'open',
    bracket: [],
    streamUrl: null,
    perspective: null,
    groupId: null,
    createdAt: nightIn(-3),
    squads: [
      {
        id: demoId('squad night shift'),
        name: 'Night shift',
        status: 'registered',
        captain,
        players: [captain],
      },
    ],
  };
}

function nightCups(community: StoredCommunity): StoredTournament[] {
  const cup = nightCup(community);
  // The winner is given by side: 0 stands for a, here Night shift. The const keeps it a literal 0
  // and not just any number.
  const bracket = [{ name: 'Final', matches: [{ a: 'Night shift', b: 'Ravens', winner: 0 as const }] }];
  // Built from a second call, so the two cups share no squads or prizes. randomInt leaves out its
  // upper bound, which gives a room id of seven digits and a password of four.
  const monsoon: StoredTournament = {
    ...nightCup(community),
    id: demoId('tournament respawn monsoon cup'),
    title: 'Monsoon cup',
    startsAt: nightIn(-12),
    createdAt: nightIn(-20),
    status: 'completed',
    bracket,
    room: { roomId: String(randomInt(1e6, 1e7)), password: String(randomInt(1e3, 1e4)) },
  };
  return [cup, monsoon];
}

/** Of a community whose people can sign in: open, full, over and cancelled. */
function chessCups(community: StoredCommunity): StoredTournament[] {
  // Gives a list of one or none, so that spreading it simply leaves out whoever is not a member.
  const player = (who: Parameters<typeof personId>[0], ign: string): SquadPlayer[] => {
    const member = membershipOf(community, personId(who));
    return member ? [{ membershipId: member.id, alias: member.alias, ign }] : [];
  };
  // The order matters: the bracket below takes its names from the first three squads.
  const squads = [
    ...player('shabnam', 'Shabnam64'),
    ...player('kabir', 'KnightKabir'),
    ...player('neha', 'NehaPlays'),
  ].map((captain): TournamentSquad => ({
    id: demoId(`squad chalk ${captain.ign}`),
    name: captain.ign,
    status: 'registered',
    captain,
    players: [captain],
  }));
  // What is in more is spread last and wins over the defaults. Squads are cloned, so a change to
  // one cup's squads does not show in the others. As createdAt lies nine days before the start, a
  // cup 5 days ahead was made 4 days ago; from 9 days on, it could lie in the future.
  const cup = (
    key: string,
    title: string,
    days: number,
    more: Partial<StoredTournament>,
  ): StoredTournament => ({
    id: demoId(`tournament chalk ${key}`),
    title,
    game: 'Chess',
    format: 'solo',
    squadSize: 1,
    maxSquads: 16,
    entryFeePaise: 0,
    startsAt: nightIn(days),
    revealAt: null,
    joinBy: null,
    registrationClosesAt: null,
    resultsAt: null,
    room: null,
    prizes: [{ place: 'Winner', prize: '₹1,000' }],
    sponsor: null,
    rules: 'Ten minutes each · No extra time\nBe there five minutes early',
    details: null,
    maps: [],
    matchCount: 4,
    currentMatch: null,
    status: 'open',
    bracket: [],
    streamUrl: null,
    perspective: null,
    groupId: null,
    createdAt: nightIn(days - 9),
    squads: structuredClone(squads),
    ...more,
  });
  // The letters stand in when fewer than three of the players are members, so the bracket still
  // has names.
  const [a = 'A', b = 'B', c = 'C'] = squads.map(({ name }) => name);
  // The small cup is full because its limit is the number of squads it has: with three, 3 of 3. In
  // the winter cup b beats c and then loses the final to a, which agrees with a winner of 0 in
  // both matches.
  return [
    cup('sunday', 'Sunday chess cup', daysToSunday(), {}),
    cup('small', 'Four at a table', 5, { maxSquads: squads.length }),
    cup('winter', 'Winter chess cup', -9, {
      status: 'completed',
      room: { roomId: 'table-12', password: 'castle' },
      prizes: [
        { place: 'Winner', prize: '₹1,000' },
        { place: 'Second', prize: '₹500' },
        { place: 'Third', prize: 'A chess set' },
      ],
      bracket: [
        { name: 'Semi-final', matches: [{ a: b, b: c, winner: 0 }] },
        { name: 'Final', matches: [{ a, b, winner: 0 }] },
      ],
    }),
    cup('rain', 'Chess on the terrace', 8, { status: 'cancelled' }),
  ];
}

/**
 * Any other community gets an empty list.
 */
export const demoTournaments = (community: StoredCommunity) =>
  community.handle === 'respawn'
    ? nightCups(community)
    : community.handle === 'chalk'
      ? chessCups(community)
      : [];
