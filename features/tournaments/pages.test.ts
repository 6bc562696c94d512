/*
 * Checks the plain functions behind the tournament pages: how a bracket turns into rows for one
 * squad, what a save sends, how rounds are named, what the form accepts, how times follow a moved
 * start and when the room opens. Most cases spread their changes over the shared `t` or over
 * `emptyTournament`, so an edit to either reaches several tests. Nothing is rendered or sent here.
 */
import type { Tournament } from '@/contract/tournaments';

import { bracketRows } from './play/bracketRows';
import { roomLock } from './run/roomLock';
import { bracketToSave, editedRounds, newMatch, newRound, withNextRound } from './run/rounds';
import { runChange, type RunText, unsetParts } from './run/runChange';
import {
  emptyTournament,
  movedStart,
  textOfTournament,
  tournamentBody,
  tournamentProblem,
} from './run/tournamentForm';

/**
 * With these readers a blank link becomes null and no typed time is ever understood, so no result
 * of `runChange` here rests on a time zone.
 */
const readers = { linkToSave: (text: string) => text.trim() || null, parseLocalDateTime: () => null };

test('a bracket is told from the reader’s side, the final first', () => {
  const rounds = [
    {
      name: 'Semis',
      matches: [
        { a: 'A', b: 'B', winner: 0 as const },
        { a: 'C', b: 'D', winner: 1 as const },
      ],
    },
    { name: 'Final', matches: [{ a: 'A', b: 'D', winner: null }] },
  ];
  const rows = bracketRows(rounds, 'D').map(({ title, lostTo, wonOver, isMine }) => [
    title,
    lostTo ?? wonOver,
    isMine,
  ]);
  // The undecided final joins both names and has neither `lostTo` nor `wonOver`. In the second
  // semi `winner: 1` picks `b`, so D won over C.
  expect(rows).toEqual([
    ['A · D', undefined, true],
    ['A', 'B', false],
    ['D', 'C', true],
  ]);
  // The squad is found despite its case and the trailing space, and the same semi is now told by
  // its loser.
  expect(bracketRows(rounds, 'c ')[2]).toMatchObject({ title: 'C', lostTo: 'D', isMine: true });
  const final = [{ name: 'Final', matches: [{ a: 'A', b: 'D', winner: 0 as const }] }];
  const hasTrophy = (squad: string | null) => bracketRows(final, squad)[0]!.isWon;
  // With no squad given, a decided final is told from the winner's side, so it still shows as won.
  expect([hasTrophy('A'), hasTrophy('D'), hasTrophy(null)]).toEqual([true, false, true]);
});

const t = {
  title: 'Cup',
  game: 'Chess',
  format: 'solo',
  status: 'open',
  squadSize: 1,
  maxSquads: 16,
  startsAt: '2026-03-10T16:30:00.000Z',
  streamUrl: 'https://a.in',
  matchCount: 3,
  maps: [],
  prizes: [
    { place: 'Winner', prize: '₹1,000' },
    { place: 'Second', prize: '₹500' },
  ],
} as unknown as Tournament;

test('a save sends what was set, and half a room stays in its field', () => {
  const text: RunText = {
    status: 'open',
    reason: '',
    streamUrl: 'https://a.in',
    roomId: '42',
    password: ' ',
    revealAt: '',
  };
  // The text equals what `t` holds, and a room id beside a blank password is not sent, so nothing
  // is left to save.
  expect(runChange(t, text, readers)).toEqual({});
  expect(unsetParts(text)).toBe('password');
  // A blank link is sent as null, which clears it; leaving the key out would mean no change. The
  // room goes out once both halves are there.
  expect(runChange(t, { ...text, streamUrl: ' ', status: 'cancelled', password: 'x' }, readers)).toEqual({
    status: 'cancelled',
    streamUrl: null,
    room: { roomId: '42', password: 'x' },
  });
});

test('results are saved as typed, and matches without names are left out', () => {
  const match = (a: string, b: string, winner: 0 | 1 | null = null) => ({ a, b, winner });
  const [semis] = editedRounds([{ name: 'Semis', matches: [match('A', 'B', 0), match('C', 'D')] }]);
  // The final keeps its half-named match, with the name trimmed, and loses the empty one. "Extra"
  // has no named match, so the whole round goes.
  const typed = [
    semis!,
    { ...newRound('Final'), matches: [{ ...newMatch(), a: ' A ' }, newMatch()] },
    newRound('Extra'),
  ];
  expect(bracketToSave(typed)).toEqual([
    { name: 'Semis', matches: [match('A', 'B', 0), match('C', 'D')] },
    { name: 'Final', matches: [match('A', '')] },
  ]);
});

test('only the last round is called the final; names that somebody typed stay', () => {
  const words = { final: 'Final', round: 'Round' };
  const namesAfter = (...names: string[]) =>
    withNextRound(
      names.map((name) => newRound(name)),
      words,
    ).map(({ name }) => name);
  expect(namesAfter()).toEqual(['Final']);
  // The old last round gives up "Final" and becomes "Round 2" by its position, while "Semis" below
  // is kept.
  expect(namesAfter('Round 1', 'Final')).toEqual(['Round 1', 'Round 2', 'Final']);
  expect(namesAfter('Semis')).toEqual(['Semis', 'Final']);
});

test('prizes that the form does not show survive it, and an emptied field clears them', () => {
  // The start is put far ahead so that the check for a past start cannot answer before the ones
  // tested here.
  const text = { ...textOfTournament(t), startsAt: '2126-03-10 22:00' };
  // Only the first prize's amount is replaced: its place stays "Winner", and "First" is not used.
  expect(tournamentBody({ ...text, prize: '₹2,000' }, 'First', t).prizes).toEqual([
    { place: 'Winner', prize: '₹2,000' },
    { place: 'Second', prize: '₹500' },
  ]);
  expect(tournamentBody({ ...text, prize: ' ' }, 'First', t).prizes).toEqual([]);
  expect(tournamentProblem(text)).toBeNull();
  expect(tournamentProblem({ ...text, matches: '21' })).toBe('matches');
  expect(tournamentProblem({ ...text, maxSquads: 'many' })).toBe('squads');
  expect(tournamentProblem(emptyTournament)).toBe('title');
});

test('the times around the start move with it, and none into the past', () => {
  const text = {
    ...emptyTournament,
    startsAt: '2126-03-10 22:00',
    joinBy: '2126-03-10 21:30',
    registrationClosesAt: '2126-03-09 18:00',
    resultsAt: '2126-03-11 09:00',
  };
  // The start moves by seven days less one hour, so 21:30 becomes 20:30. An empty time stays
  // empty.
  expect(movedStart(text, '2126-03-17 21:00')).toEqual({
    startsAt: '2126-03-17 21:00',
    joinBy: '2126-03-17 20:30',
    revealAt: '',
    registrationClosesAt: '2126-03-16 17:00',
    resultsAt: '2126-03-18 08:00',
  });
  // Months count from 0 here, so 2 is March. The start moves back by four days and ten hours,
  // which would close registration at 08:00, before this noon, so that time is emptied.
  jest.useFakeTimers({ now: new Date(2126, 2, 5, 12) });
  expect(movedStart(text, '2126-03-06 12:00')).toMatchObject({
    joinBy: '2126-03-06 11:30',
    registrationClosesAt: '',
  });
  jest.useRealTimers();
  // Without an old start there is no distance to move the other times by.
  expect(movedStart(emptyTournament, '2126-03-06 12:00')).toEqual({ startsAt: '2126-03-06 12:00' });
});

test('a cup is planned for a time to come; one that has begun keeps its start, or gets its real one', () => {
  const past = textOfTournament(t);
  const planned = { ...t, startsAt: '2126-03-10T16:30:00.000Z' };
  expect(tournamentProblem(past)).toBe('past');
  // A planned cup refuses a past start. The next two pass because the cup is live, or because the
  // typed start is the one it already has.
  expect(tournamentProblem(past, planned)).toBe('past');
  expect(tournamentProblem(past, { ...planned, status: 'live' })).toBeNull();
  expect(tournamentProblem(past, t)).toBeNull();
});

// After the name come the changes to the cup, whether the reader is staff, the minutes from the
// start, and the expected `isOpen` and `line`.
test.each([
  ['staff, before the time', { roomReady: true }, true, -1, true, 'roomOpen'],
  ['staff, without a room', { roomReady: false }, true, 1, false, 'roomNotSetStaff'],
  ['a squad that may join early', { roomReady: true, mySquad: {} }, false, -1, false, 'roomOpensAt'],
  ['a squad at the start', { roomReady: true, mySquad: {} }, false, 0, true, 'roomOpen'],
  ['no squad', { roomReady: true }, false, 1, false, 'roomForSquads'],
  ['no room', { roomReady: false, mySquad: {} }, false, 1, false, 'roomNotSet'],
])('the room for %s', (_who, change, staff, minutes, isOpen, line) => {
  // `joinBy` lies half an hour before the start, so a squad at minute -1 is past it and still
  // finds the room closed; at minute 0 it is open.
  const cup = {
    ...t,
    revealAt: null,
    joinBy: '2026-03-10T16:00:00Z',
    mySquad: null,
    ...change,
  } as Tournament;
  expect(roomLock(cup, staff, Date.parse(t.startsAt) + minutes * 60_000)).toMatchObject({ isOpen, line });
});
