import type { BracketMatch, BracketRound } from '@/contract/tournaments';
import { onTopOf } from '@/core/writes/onTopOf';

/** Rounds and matches while they are edited: each is known apart from its place and its words. */
export interface EditedRound extends BracketRound {
  id: string;
  matches: EditedMatch[];
}
type EditedMatch = BracketMatch & { id: string };

let added = 0;
const newId = () => `new ${(added += 1)}`;

export const newMatch = (): EditedMatch => ({ id: newId(), a: '', b: '', winner: null });
export const newRound = (name: string): EditedRound => ({ id: newId(), name, matches: [newMatch()] });

export const editedRounds = (bracket: readonly BracketRound[]): EditedRound[] =>
  bracket.map((round, at) => ({
    ...round,
    id: String(at),
    matches: round.matches.map((match, place) => ({ ...match, id: String(place) })),
  }));

/** What is stored: the bracket as it stands now with what was changed here on top, without empty matches. */
export const bracketToSave = (
  now: readonly BracketRound[],
  edit: { opened: EditedRound[]; typed: EditedRound[] },
): BracketRound[] =>
  onTopOf({ rounds: editedRounds(now) }, { opened: { rounds: edit.opened }, typed: { rounds: edit.typed } })
    .rounds.map(({ name, matches }) => ({
      name,
      matches: matches
        .filter(({ a, b }) => a.trim() || b.trim())
        .map(({ a, b, winner }) => ({ a: a.trim(), b: b.trim(), winner })),
    }))
    .filter(({ matches }) => matches.length > 0);
