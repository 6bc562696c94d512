import type { BracketMatch, BracketRound } from '@/contract/tournaments';
import { onTopOf } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';
import { randomId } from '@/device/random';

/** Rounds and matches while they are edited: each is known apart from its place and its words. */
export interface EditedRound extends BracketRound {
  id: string;
  matches: EditedMatch[];
}
type EditedMatch = BracketMatch & { id: string };

export const newMatch = (): EditedMatch => ({ id: randomId(), a: '', b: '', winner: null });
export const newRound = (name: string): EditedRound => ({ id: randomId(), name, matches: [newMatch()] });

/** The last round is the final: the one that was the last so far gets its number, unless somebody named it. */
export const withNextRound = (rounds: readonly EditedRound[], words: { final: string; round: string }) => [
  ...rounds.map((round, at) =>
    at === rounds.length - 1 && round.name === words.final
      ? { ...round, name: `${words.round} ${at + 1}` }
      : round,
  ),
  newRound(words.final),
];

export const editedRounds = (bracket: readonly BracketRound[]): EditedRound[] =>
  bracket.map((round, at) => ({
    ...round,
    id: String(at),
    matches: round.matches.map((match, place) => ({ ...match, id: String(place) })),
  }));

/** What is stored: the rounds as typed, without empty matches. */
export const bracketToSave = (typed: readonly EditedRound[]): BracketRound[] =>
  typed
    .map(({ name, matches }) => ({
      name,
      matches: matches
        .filter(({ a, b }) => a.trim() || b.trim())
        .map(({ a, b, winner }) => ({ a: a.trim(), b: b.trim(), winner })),
    }))
    .filter(({ matches }) => matches.length > 0);

interface From {
  now: EditedRound[];
  opened: EditedRound[];
}

export interface Typing extends Pick<From, 'opened'> {
  typed: EditedRound[];
  /** What was last sent of it. The answer may be lost, or come when more was typed. */
  sent?: From;
}

/** The results as they stand, and on top of them what was changed here: they may be entered on two devices. */
export function roundsOnTopOf(now: readonly BracketRound[], { opened, typed, sent }: Typing) {
  // As they were sent from here, they hold what was added here.
  const isAsSent = sent && sameValue(bracketToSave(sent.now), now);
  const from = isAsSent ? sent : { now: editedRounds(now), opened };
  return onTopOf({ rounds: from.now }, { opened: { rounds: from.opened }, typed: { rounds: typed } }).rounds;
}
