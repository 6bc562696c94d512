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

type Alike<Entry> = (one: Entry, other: Entry) => boolean;

/**
 * The platform names neither rounds nor matches. Each is the one that it is most like, by the first of these rules
 * that finds one; where nothing tells, and none went, the one in its place: new ones are added at the end.
 */
function sameIds<Entry, Known extends Entry & { id: string }>(
  now: readonly Entry[],
  opened: readonly Known[],
  rules: readonly Alike<Entry>[],
) {
  const found = new Map<number, Known>();
  const free = new Set(opened);
  const give = (at: number, known?: Known) => {
    if (known && !found.has(at) && free.delete(known)) found.set(at, known);
  };
  for (const alike of rules)
    for (const [at, entry] of now.entries())
      give(
        at,
        [...free].find((other) => alike(entry, other)),
      );
  if (now.length >= opened.length) for (const at of now.keys()) give(at, opened[at]);
  return (at: number) => found.get(at);
}

const samePair: Alike<BracketMatch> = (one, other) => one.a === other.a && one.b === other.b;
/** An open place is like any other. */
const sharesSide: Alike<BracketMatch> = (one, other) =>
  (one.a !== '' && one.a === other.a) || (one.b !== '' && one.b === other.b);
const meets: Alike<BracketRound> = (one, other) =>
  one.matches.some((match) => other.matches.some((each) => samePair(match, each)));

/** The rounds as they stand now, known by the ids that they had when the page was filled. */
function knownRounds(now: readonly BracketRound[], opened: readonly EditedRound[]): EditedRound[] {
  const roundOf = sameIds<BracketRound, EditedRound>(now, opened, [
    (one, other) => one.name === other.name && meets(one, other),
    meets,
    (one, other) => one.name === other.name,
  ]);
  return now.map((round, at) => {
    const known = roundOf(at);
    const matchOf = sameIds<BracketMatch, EditedMatch>(round.matches, known?.matches ?? [], [
      samePair,
      sharesSide,
    ]);
    return {
      ...round,
      id: known?.id ?? newId(),
      matches: round.matches.map((match, place) => ({ ...match, id: matchOf(place)?.id ?? newId() })),
    };
  });
}

/** What is stored: the bracket as it stands now with what was changed here on top, without empty matches. */
export const bracketToSave = (
  now: readonly BracketRound[],
  edit: { opened: EditedRound[]; typed: EditedRound[] },
): BracketRound[] =>
  onTopOf(
    { rounds: knownRounds(now, edit.opened) },
    { opened: { rounds: edit.opened }, typed: { rounds: edit.typed } },
  )
    .rounds.map(({ name, matches }) => ({
      name,
      matches: matches
        .filter(({ a, b }) => a.trim() || b.trim())
        .map(({ a, b, winner }) => ({ a: a.trim(), b: b.trim(), winner })),
    }))
    .filter(({ matches }) => matches.length > 0);
