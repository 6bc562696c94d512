/*
 * Pins the rules of tournaments with fixed clocks: which page a member sees, when registration
 * ends, how prizes and short texts read, how maps fall to matches, and which tournament comes
 * next. Times are given as an offset from a start or with India's offset written out, so the
 * results don't hang on the zone of the machine.
 */
import type { TournamentSquad } from '@/contract/tournaments';

import { mapFor, matchesProblem } from './matches';
import { prizePool, shortRupees } from './prizes';
import {
  inOrder,
  isRegistrationOpen,
  memberPage,
  nextToPlay,
  ruleRows,
  squadLetters,
  toPlayFirst,
  untilParts,
} from './tournamentRules';

/**
 * 22:00 in India.
 */
const start = Date.parse('2026-03-10T16:30:00Z');
const captain = { membershipId: 'm', alias: 'Dev', ign: 'Chai' };
const squad: TournamentSquad = { id: 's', name: 'Ravens', status: 'registered', captain, players: [captain] };
const out: TournamentSquad = { ...squad, status: 'disqualified' };
/**
 * Without revealAt and joinBy, the room opens by the fixed lead before the start; cases change
 * single fields of this.
 */
const cup: Parameters<typeof memberPage>[0] = {
  status: 'open',
  startsAt: new Date(start).toISOString(),
  revealAt: null,
  joinBy: null,
  spotsLeft: 2,
  roomReady: true,
  mySquad: null,
};

// The number is minutes before the start, so -5 is five minutes after it. The cases at 16 and 15
// hold the lead of the room to its minute, and the last two show that an ended or cancelled
// tournament outranks a disqualification.
test.each<[Partial<typeof cup>, number, string]>([
  [{}, 60, 'register'],
  [{}, 0, 'closed'],
  [{ spotsLeft: 0 }, 60, 'closed'],
  [{ mySquad: squad }, 16, 'squad'],
  [{ mySquad: squad }, 15, 'room'],
  [{ mySquad: squad, joinBy: '2026-03-10T15:30:00Z' }, 60, 'room'],
  [{ mySquad: squad, roomReady: false }, -5, 'squad'],
  [{ mySquad: out }, 5, 'out'],
  [{ mySquad: out, status: 'completed' }, -200, 'results'],
  [{ mySquad: out, status: 'cancelled' }, 5, 'cancelled'],
])('case %#: the member’s page', (change, minutesBefore, page) => {
  expect(memberPage({ ...cup, ...change }, start - minutesBefore * 60_000)).toBe(page);
});

// The closing time lies 60 minutes before the start: at 61 registration is open, at exactly 60 it
// is closed.
test.each<[string | null, number, boolean]>([
  [null, 60, true],
  [null, 0, false],
  ['2026-03-10T15:30:00Z', 61, true],
  ['2026-03-10T15:30:00Z', 60, false],
])(
  'registration that closes at %s, %d minutes before the start: %s',
  (registrationClosesAt, before, open) => {
    expect(isRegistrationOpen({ ...cup, registrationClosesAt }, start - before * 60_000)).toBe(open);
  },
);

// 1,500 and 500 add up to 2000. One prize that is not a plain amount leaves the whole pool
// unknown, rather than too small.
test.each([
  [[' ₹ 1,500 ', '₹500'], 2000],
  [['₹500', '₹500 + goodies'], null],
  [['₹,'], null],
  [[], null],
])('the prizes %j make a pool of %s', (prizes, pool) => {
  expect(prizePool(prizes.map((prize) => ({ place: '', prize })))).toBe(pool);
});

test('short texts', () => {
  // 1999 rounds up and keeps its decimal, whereas an even thousand has none.
  expect([999, 1000, 1999, 2500].map(shortRupees)).toEqual(['₹999', '₹1k', '₹2.0k', '₹2.5k']);
  expect([' alpha  wolves', 'Ravens', ''].map(squadLetters)).toEqual(['AW', 'RA', '']);
  expect(ruleRows('Phones · only · really\n\n Be on time ')).toEqual([
    { title: 'Phones', meta: 'only · really' },
    { title: 'Be on time', meta: null },
  ]);
  // A single millisecond counts as a full minute; 3,600,000 make 60 minutes, hence 1 h and 0 m.
  expect([1, 3_600_000, 0].map((ms) => untilParts(ms, 0))).toEqual([{ h: 0, m: 1 }, { h: 1, m: 0 }, null]);
});

test('matches and their maps', () => {
  // A match beyond the listed maps gets all their names.
  expect([mapFor(['A', 'B'], 2), mapFor(['A', 'B'], 3), mapFor(['A'], 5), mapFor([], 1)]).toEqual([
    'B',
    'A, B',
    'A',
    null,
  ]);
  const seven = Array.from('ABCDEFG');
  // Seven maps are too many for three matches, while one map may serve twenty.
  expect([matchesProblem(2.5, seven), matchesProblem(3, seven), matchesProblem(20, ['A'])]).toEqual([
    'matches',
    'maps',
    null,
  ]);
});

test('of the scrims of one evening the one that the reader plays in counts', () => {
  const at = (startsAt: string, status?: TournamentSquad['status']) => ({
    startsAt: `2026-08-${startsAt}:00+05:30`,
    mySquad: status ? ({ status } as TournamentSquad) : null,
  });
  const [first, mine, thrownOut] = [
    at('01T19:00'),
    at('01T21:00', 'registered'),
    at('01T20:00', 'disqualified'),
  ];
  const noon = Date.parse('2026-08-01T12:00:00+05:30');
  expect(nextToPlay([mine, thrownOut, first], noon)).toBe(mine);
  // Three days earlier nothing is on, so the evening of the first tournament counts instead of
  // today's.
  expect(nextToPlay([mine, thrownOut, first], noon - 3 * 86_400_000)).toBe(mine);
  // The one that the reader plays in is on a later evening, so the first to begin wins.
  expect(nextToPlay([at('05T21:00', 'registered'), thrownOut, first], noon)).toBe(first);
  expect(nextToPlay([], noon)).toBeUndefined();
  // Its host never ended the one of the day before.
  const tonight = at('02T21:00', 'registered');
  expect(nextToPlay([mine, tonight], noon + 86_400_000)).toBe(tonight);
  // One that is still played after midnight belongs to its evening.
  const midnight = Date.parse('2026-08-02T00:00:00+05:30');
  // At 00:30 the six hours taken off lead back to 18:30 of the day before.
  expect(nextToPlay([mine, tonight], midnight + 1_800_000)).toBe(mine);
  // So does one that begins after midnight, while an earlier one was never ended.
  const late = at('02T00:30', 'registered');
  expect([-3, 0].map((hours) => nextToPlay([first, late], midnight + hours * 3_600_000))).toEqual([
    late,
    late,
  ]);
});

test('tonight’s cup stands above those of other weeks that nobody ended', () => {
  const on = (day: string) => ({ startsAt: `2026-03-${day}T16:30:00Z` });
  const cups = inOrder(['17', '01', '10', '03'].map(on));
  // The clock stands at 17:30 UTC on the 10th. Those of the 1st and 3rd began over a day ago, so
  // they go last, the newer one first.
  expect(toPlayFirst(cups, start + 3_600_000)).toEqual(['10', '17', '03', '01'].map(on));
});
