/*
 * Lets the creator of a community set up and change its tournaments, and put squads out or back
 * in. The routes pass through run first, then change the stored objects in place and answer with a
 * fresh tournamentView. The PATCH route compares the tournament with a copy from before the change
 * to choose its news, and leaves news of the room to tellOfRoom.
 */
import { isDeepStrictEqual } from 'node:util';
import type { TournamentChange, TournamentStatus } from '@/contract/tournaments';
import { refuse, refuseFields } from '../frame/Refusal';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { inOneText, type Words, withNote } from '../frame/words';
import { dayAndClock } from '../frame/timeWords';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { mySide } from '../world/access';
import type { StoredTournament } from './StoredTournament';
import { tournamentsOf } from './storedTournaments';
import { openRoom, seenRoom, tellOfRoom } from './rooms';
import { tell } from './tellPlayers';
import { hasResults, squadsIn, tournamentView } from './tournamentView';
import { tournamentBy } from './storedTournaments';
import { ONE } from './tournaments';

/**
 * Stricter than the staff check for rooms: a staff member who did not create the community is
 * refused here.
 */
function run(world: World, me: Person, communityId: string) {
  const community = mySide(world, me, communityId);
  if (community.creatorId !== me.id) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return community;
}

const STATUSES: readonly TournamentStatus[] = ['open', 'closed', 'live', 'completed', 'cancelled'];

/** The stored form of each text that was sent. */
function textsOf(sent: TournamentChange): Partial<StoredTournament> {
  // A field that was not sent stays out of the result, so Object.assign later leaves its stored
  // value alone.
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
      // Null passes through and clears the time, while a text that is no date is refused.
      if (sent[field] && Number.isNaN(Date.parse(sent[field])))
        refuseFields({ path: [field], code: 'invalid_value' });
      fields[field] = sent[field] && new Date(sent[field]).toISOString();
    }
  if (sent.startsAt !== undefined) {
    if (Number.isNaN(Date.parse(sent.startsAt))) refuseFields({ path: ['startsAt'], code: 'invalid_value' });
    // Stored in one ISO form in UTC, so that two starts can be compared and sorted as plain text.
    fields.startsAt = new Date(sent.startsAt).toISOString();
  }
  // Longer lists are cut, not refused: of 25 prizes the first 20 are kept.
  if (sent.prizes !== undefined) fields.prizes = sent.prizes.slice(0, 20);
  if (sent.maps !== undefined) fields.maps = sent.maps.slice(0, 6);
  if (sent.groupId !== undefined) fields.groupId = sent.groupId;
  if (sent.status !== undefined) fields.status = checkOneOf(sent, 'status', STATUSES);
  if (sent.streamUrl !== undefined) fields.streamUrl = sent.streamUrl;
  if (sent.bracket !== undefined) fields.bracket = sent.bracket;
  // Null counts as not sent here, so the stored room stays.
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
  // The order of the spreads decides: defaults first, then what was sent, then fixed values. A
  // room, bracket or stream sent on creation is therefore dropped, and has to come with a later
  // PATCH.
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
  return tournamentView(world, community, tournament, me);
});

/** What players win, without the labels: those are in the language of whoever saved last. */
const won = ({ prizes }: StoredTournament) => prizes.map(({ prize }) => prize).join(', ');

on(`PATCH ${ONE}`, ({ world, me, path, body }) => {
  const community = run(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  // A shallow copy is enough, because the change replaces whole values such as the bracket and
  // does not edit them in place.
  const before = { ...tournament };
  // Called for its effect: it remembers the room as squads could see it before the change. If the
  // first look came after the assignment, the new room would count as already seen and nobody
  // would hear of it.
  seenRoom(tournament);
  // The texts are checked in full before anything is assigned, so a refused field leaves the
  // tournament as it was.
  Object.assign(tournament, textsOf(body ?? {}));
  const now = dayAndClock(tournament.startsAt);
  const hasMoved = tournament.startsAt !== before.startsAt;
  // Comes first, so that moving the start or editing the bracket of a cancelled tournament sends
  // no news.
  if (tournament.status === 'cancelled') {
    if (before.status !== 'cancelled')
      tell(
        world,
        community,
        tournament,
        withNote('This tournament was cancelled', body.cancelReason?.trim()),
      );
  } else if (hasResults(tournament)) {
    // Results exist once a completed tournament has at least one winner. Completing it with an
    // undecided bracket is silent; the first winner brings this message, and a corrected winner
    // the next one.
    if (!hasResults(before)) tell(world, community, tournament, 'The results are there');
    else if (!isDeepStrictEqual(tournament.bracket, before.bracket))
      tell(world, community, tournament, 'The results have changed');
  } else if (before.status === 'cancelled' && tournament.status !== 'completed') {
    // Its page shows the room, too.
    seenRoom(tournament).room = openRoom(tournament);
    // The room was marked as seen just above, so tellOfRoom adds no second message to this one.
    tell(
      world,
      community,
      tournament,
      hasMoved
        ? {
            en: `This tournament takes place after all: ${now.en}`,
            hi: `यह टूर्नामेंट अब होगा। समय: ${now.hi}`,
          }
        : 'This tournament takes place after all',
    );
  } else {
    // Collected first, so that a new start and a new prize in one request arrive as one message.
    const news: Words[] = [];
    if (hasMoved) news.push({ en: `Moved to ${now.en}`, hi: `नया समय: ${now.hi}` });
    // Labels do not count: renaming a place from one language to another while the prize stays the
    // same is no news.
    if (won(tournament) !== won(before)) news.push(withNote('The prize has changed', won(tournament)));
    if (news.length > 0) tell(world, community, tournament, inOneText(news));
  }
  // Runs after every kind of change. For a cancelled or completed tournament it tells nothing and
  // just forgets the room.
  tellOfRoom(world, community, tournament);
  return tournamentView(world, community, tournament, me);
});

const squadBy = ({ squads }: StoredTournament, squadId: string) =>
  squads.find(({ id }) => id === squadId) ?? refuse(404, 'tournament.not_found', 'This is no longer there');

on(`POST ${ONE}/squads/{squadId}/disqualify`, ({ world, me, path, body }) => {
  const community = run(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const squad = squadBy(tournament, path.squadId);
  // Checked before the status changes, so a refused reason leaves the squad in.
  const reason = checkText(body, 'reason', { max: 500 });
  squad.status = 'disqualified';
  tell(world, community, { ...tournament, squads: [squad] }, withNote('Your squad is out', reason));
  return tournamentView(world, community, tournament, me);
});

on(`DELETE ${ONE}/squads/{squadId}/disqualify`, ({ world, me, path }) => {
  const community = run(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const squad = squadBy(tournament, path.squadId);
  // Repeating the request for a squad that is already back changes nothing and sends nothing.
  if (squad.status === 'disqualified') {
    // The squad itself is not counted while it is out. With 8 places, 7 others let it back in and
    // 8 refuse it.
    if (squadsIn(community, tournament).length >= tournament.maxSquads)
      refuse(409, 'tournament.full', 'All places are taken');
    squad.status = 'registered';
    tell(world, community, { ...tournament, squads: [squad] }, 'Your squad is back in');
  }
  return tournamentView(world, community, tournament, me);
});
