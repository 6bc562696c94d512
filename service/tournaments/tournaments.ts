import { randomInt } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import type {
  SquadPlayer,
  Tournament,
  TournamentChange,
  TournamentRoom,
  TournamentSquad,
  TournamentStatus,
} from '@/contract/tournaments';

import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten, type Words } from '../frame/words';
import { hasCome, indiaDate, weekdayOf } from '../learning/indiaDays';
import { dayAndClock } from '../people/beforeStart';
import { notify } from '../people/notifications';
import { isIn, isStaff, membershipOf, mySide } from '../world/access';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

export interface StoredTournament extends Omit<
  Tournament,
  'squadsRegistered' | 'spotsLeft' | 'mySquad' | 'roomReady' | 'lastFinal'
> {
  room: TournamentRoom | null;
  squads: TournamentSquad[];
}

/** At 22:00 in India, so many days from today. */
const nightIn = (days: number) => new Date(`${indiaDate(days)}T22:00:00+05:30`).toISOString();

/** From today; a whole week on a Sunday. */
const daysToSunday = () => 7 - weekdayOf(indiaDate());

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

function demoTournaments(community: StoredCommunity): StoredTournament[] {
  const cup = nightCup(community);
  const bracket = [{ name: 'Final', matches: [{ a: 'Night shift', b: 'Ravens', winner: 0 as const }] }];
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
  const player = (who: Parameters<typeof personId>[0], ign: string): SquadPlayer[] => {
    const member = membershipOf(community, personId(who));
    return member ? [{ membershipId: member.id, alias: member.alias, ign }] : [];
  };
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
    squads,
    ...more,
  });
  const [a = 'A', b = 'B', c = 'C'] = squads.map(({ name }) => name);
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

export const tournamentsOf = keptFor((community: StoredCommunity) => {
  if (community.handle === 'respawn') return demoTournaments(community);
  return community.handle === 'chalk' ? chessCups(community) : [];
});

/** Only the squad knows it. Letters and numbers that look alike are left out. */
const codeOf = keptFor((_squad: TournamentSquad) =>
  Array.from({ length: 6 }, () => 'ABCDEFGHJKMNPQRSTUVWXYZ23456789'[randomInt(31)]).join(''),
);

const tournamentBy = (community: StoredCommunity, tournamentId: string) =>
  tournamentsOf(community).find(({ id }) => id === tournamentId) ??
  refuse(404, 'tournament.not_found', 'This is no longer there');

const hasResults = ({ status, bracket }: StoredTournament) => status === 'completed' && bracket.length > 0;

/** The final of the newest other tournament that was played to its end. */
function lastFinalFor(community: StoredCommunity, { id }: Pick<StoredTournament, 'id'>) {
  const last = tournamentsOf(community)
    .filter((other) => other.id !== id && hasResults(other))
    .toSorted((a, b) => b.startsAt.localeCompare(a.startsAt))[0];
  return last && { title: last.title, bracket: last.bracket.slice(-1) };
}

export function tournamentView(
  community: StoredCommunity,
  { squads, room, ...rest }: StoredTournament,
  me: Person,
): Tournament {
  const myId = membershipOf(community, me.id)?.id;
  const mine = squads.find(({ players }) => players.some(({ membershipId }) => membershipId === myId));
  return {
    ...rest,
    lastFinal: lastFinalFor(community, rest),
    roomReady: room !== null,
    squadsRegistered: squads.length,
    spotsLeft: Math.max(0, rest.maxSquads - squads.length),
    mySquad: mine ? { ...mine, isCaptain: mine.captain.membershipId === myId, code: codeOf(mine) } : null,
  };
}

on('GET /v1/communities/{communityId}/tournaments', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return { tournaments: tournamentsOf(community).map((each) => tournamentView(community, each, me)) };
});

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return tournamentView(community, tournamentBy(community, path.tournamentId), me);
});

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}/squads', ({ world, me, path }) => ({
  squads: tournamentBy(mySide(world, me, path.communityId), path.tournamentId).squads,
}));

const ROOM_LEAD_MS = 15 * 60_000;

const roomOpensAt = ({ revealAt, joinBy, startsAt }: StoredTournament) => {
  const told = revealAt ?? joinBy;
  return told ? Date.parse(told) : Date.parse(startsAt) - ROOM_LEAD_MS;
};

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}/room', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const { mySquad } = tournamentView(community, tournament, me);
  const mayEnter = mySquad?.status === 'registered' && roomOpensAt(tournament) <= Date.now();
  if (!tournament.room || !(mayEnter || isStaff(community, me.id)))
    return refuse(403, 'tournament.room_closed', 'The room is not open to you');
  return tournament.room;
});

const ONE = '/v1/communities/{communityId}/tournaments/{tournamentId}';

function run(world: World, me: Person, communityId: string) {
  const community = mySide(world, me, communityId);
  if (community.creatorId !== me.id) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return community;
}

const STATUSES: readonly TournamentStatus[] = ['open', 'closed', 'live', 'completed', 'cancelled'];

/** The stored form of each text that was sent. */
function textsOf(sent: TournamentChange): Partial<StoredTournament> {
  const fields: Partial<StoredTournament> = {};
  if (sent.title !== undefined) fields.title = checkText(sent, 'title', { max: 120 });
  if (sent.game !== undefined) fields.game = checkText(sent, 'game', { max: 60 });
  if (sent.maxSquads !== undefined) fields.maxSquads = checkWhole(sent, 'maxSquads', { min: 2, max: 500 });
  if (sent.matchCount !== undefined) fields.matchCount = checkWhole(sent, 'matchCount', { min: 1, max: 20 });
  for (const field of ['sponsor', 'rules', 'details', 'perspective'] as const)
    if (sent[field] !== undefined)
      fields[field] = sent[field] === null ? null : checkText(sent, field, { min: 0, max: 13_000 }) || null;
  for (const field of ['revealAt', 'joinBy', 'registrationClosesAt', 'resultsAt'] as const)
    if (sent[field] !== undefined) {
      if (sent[field] && Number.isNaN(Date.parse(sent[field])))
        refuseFields({ path: [field], code: 'invalid_value' });
      fields[field] = sent[field] && new Date(sent[field]).toISOString();
    }
  if (sent.startsAt !== undefined) {
    if (Number.isNaN(Date.parse(sent.startsAt))) refuseFields({ path: ['startsAt'], code: 'invalid_value' });
    fields.startsAt = new Date(sent.startsAt).toISOString();
  }
  if (sent.prizes !== undefined) fields.prizes = sent.prizes.slice(0, 20);
  if (sent.maps !== undefined) fields.maps = sent.maps.slice(0, 6);
  if (sent.groupId !== undefined) fields.groupId = sent.groupId;
  if (sent.status !== undefined) fields.status = checkOneOf(sent, 'status', STATUSES);
  if (sent.streamUrl !== undefined) fields.streamUrl = sent.streamUrl;
  if (sent.bracket !== undefined) fields.bracket = sent.bracket;
  if (sent.room)
    fields.room = {
      roomId: checkText(sent.room, 'roomId', { max: 60 }),
      password: checkText(sent.room, 'password', { max: 60 }),
    };
  return fields;
}

const nothingSet = () => ({
  title: '',
  game: '',
  maxSquads: 2,
  startsAt: '',
  status: 'open' as const,
  sponsor: null,
  rules: null,
  details: null,
  perspective: null,
  revealAt: null,
  joinBy: null,
  registrationClosesAt: null,
  resultsAt: null,
  groupId: null,
  maps: [],
  prizes: [],
  matchCount: 1,
});

on('POST /v1/communities/{communityId}/tournaments', ({ world, me, path, body }) => {
  const community = run(world, me, path.communityId);
  const tournament = keep<StoredTournament>(tournamentsOf(community), {
    ...nothingSet(),
    format: checkOneOf(body, 'format', ['solo', 'duo', 'squad']),
    squadSize: checkWhole(body, 'squadSize', { min: 1, max: 20 }),
    ...textsOf(body),
    id: nextId(),
    entryFeePaise: 0,
    room: null,
    currentMatch: null,
    bracket: [],
    streamUrl: null,
    createdAt: new Date().toISOString(),
    squads: [],
  });
  return tournamentView(community, tournament, me);
});

/** Everybody in a squad hears of the room, a cancellation and the results. */
function tell(
  world: World,
  community: StoredCommunity,
  { id, title, squads }: StoredTournament,
  body: Words,
) {
  const players = squads.flatMap((squad) => squad.players.map(({ membershipId }) => membershipId));
  for (const member of community.members.filter((each) => isIn(each) && players.includes(each.id)))
    notify(world, member.personId, {
      type: 'tournament.changed',
      title: asWritten(community.name, title),
      body,
      communityId: community.id,
      link: `/community/${community.id}/tournaments/${id}`,
    });
}

/** The room that the squads can see; none before it opens, nor once nobody plays any more. */
const openRoom = (tournament: StoredTournament) =>
  ['completed', 'cancelled'].includes(tournament.status) || roomOpensAt(tournament) > Date.now()
    ? null
    : tournament.room;

/** The one that they saw at the last look. */
const seenRoom = keptFor((tournament: StoredTournament) => ({ room: openRoom(tournament) }));

/** Squads hear of their room when it opens, and of each change from then on. */
function tellOfRoom(world: World, community: StoredCommunity, tournament: StoredTournament) {
  const seen = seenRoom(tournament);
  const before = seen.room;
  seen.room = openRoom(tournament);
  if (!seen.room || isDeepStrictEqual(seen.room, before)) return;
  const squads = tournament.squads.filter(({ status }) => status === 'registered');
  tell(world, community, { ...tournament, squads }, before ? 'The room has changed' : 'The room is set');
}

everySecond((world) => {
  for (const community of world.communities)
    for (const tournament of tournamentsOf(community)) tellOfRoom(world, community, tournament);
});

on(`PATCH ${ONE}`, ({ world, me, path, body }) => {
  const community = run(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const before = { ...tournament };
  seenRoom(tournament);
  Object.assign(tournament, textsOf(body ?? {}));
  const now = dayAndClock(tournament.startsAt);
  const hasMoved = tournament.startsAt !== before.startsAt;
  if (tournament.status === 'cancelled') {
    if (before.status !== 'cancelled')
      tell(
        world,
        community,
        tournament,
        body.cancelReason?.trim() ? asWritten(body.cancelReason.trim()) : 'This tournament was cancelled',
      );
  } else if (hasResults(tournament)) {
    if (!hasResults(before)) tell(world, community, tournament, 'The results are there');
    else if (!isDeepStrictEqual(tournament.bracket, before.bracket))
      tell(world, community, tournament, 'The results have changed');
  } else if (before.status === 'cancelled' && tournament.status !== 'completed') {
    // Its page shows the room, too.
    seenRoom(tournament).room = openRoom(tournament);
    tell(
      world,
      community,
      tournament,
      hasMoved
        ? {
            en: `This tournament takes place after all: ${now.en}`,
            hi: `यह टूर्नामेंट अब रद्द नहीं है। समय: ${now.hi}`,
          }
        : 'This tournament takes place after all',
    );
  } else if (hasMoved)
    tell(world, community, tournament, { en: `Moved to ${now.en}`, hi: `नया समय: ${now.hi}` });
  tellOfRoom(world, community, tournament);
  return tournamentView(community, tournament, me);
});

/** Squads may still come in. */
export const isEnterable = ({
  status,
  startsAt,
  registrationClosesAt,
}: Pick<Tournament, 'status' | 'startsAt' | 'registrationClosesAt'>) =>
  status === 'open' && !hasCome(startsAt) && !hasCome(registrationClosesAt);

function entering(world: World, me: Person, path: { communityId: string; tournamentId: string }) {
  const community = mySide(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const view = tournamentView(community, tournament, me);
  if (view.mySquad) refuse(409, 'tournament.entered', 'You are in a squad already');
  if (!isEnterable(view)) refuse(409, 'tournament.closed', 'Registration is closed');
  const { id: membershipId, alias } =
    membershipOf(community, me.id) ?? refuse(403, 'membership.required', 'Join the community first');
  return { community, tournament, me: { membershipId, alias }, spotsLeft: view.spotsLeft };
}

on(`POST ${ONE}/squads`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine, spotsLeft } = entering(world, me, path);
  const name = checkText(body, 'name', { max: 40 });
  if (spotsLeft <= 0) refuse(409, 'tournament.full', 'All places are taken');
  if (tournament.squads.some((squad) => squad.name.toLowerCase() === name.toLowerCase()))
    refuse(409, 'tournament.name_taken', 'Another squad has this name');
  const captain = { ...mine, ign: checkText(body, 'captainIgn', { max: 40 }) };
  tournament.squads.push({ id: nextId(), name, status: 'registered', captain, players: [captain] });
  return tournamentView(community, tournament, me);
});

on(`POST ${ONE}/squads/join`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine } = entering(world, me, path);
  const code = checkText(body, 'code', { max: 20 }).toUpperCase();
  const squad =
    tournament.squads.find((each) => each.status === 'registered' && codeOf(each) === code) ??
    refuse(404, 'tournament.no_squad', 'No squad has this code');
  if (squad.players.length >= tournament.squadSize)
    refuse(409, 'tournament.squad_full', 'This squad is full');
  squad.players.push({ ...mine, ign: checkText(body, 'ign', { max: 40 }) });
  return tournamentView(community, tournament, me);
});

on(`POST ${ONE}/squads/{squadId}/disqualify`, ({ world, me, path, body }) => {
  const community = run(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const squad =
    tournament.squads.find(({ id }) => id === path.squadId) ??
    refuse(404, 'tournament.not_found', 'This is no longer there');
  const reason = checkText(body, 'reason', { max: 500 });
  squad.status = 'disqualified';
  tell(world, community, { ...tournament, squads: [squad] }, asWritten(reason));
  return tournamentView(community, tournament, me);
});
