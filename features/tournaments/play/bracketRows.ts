import type { BracketRound } from '@/contract/tournaments';

export interface ResultRow {
  title: string;
  round: string;
  /** Whom the titled squad lost to, or beat. */
  lostTo?: string;
  wonOver?: string;
  isMine: boolean;
  /** A decided final, told from its winner's side. */
  isWon: boolean;
}

/** Sides are typed by hand: how they are written tells no squads apart. */
const isSame = (side: string, squadName: string | null) =>
  squadName !== null && side.trim().toLowerCase() === squadName.trim().toLowerCase();

/** The final first; a match that the reader's squad lost is told from its side. */
export const bracketRows = (rounds: readonly BracketRound[], squadName: string | null): ResultRow[] =>
  rounds.toReversed().flatMap(({ name: round, matches }, at) =>
    matches.map(({ a, b, winner }): ResultRow => {
      const isMine = isSame(a, squadName) || isSame(b, squadName);
      if (winner === null) return { title: `${a} · ${b}`, round, isMine, isWon: false };
      const [won, lost] = winner === 1 ? [b, a] : [a, b];
      const common = { round, isMine, isWon: at === 0 };
      return isSame(lost, squadName)
        ? { ...common, title: lost, lostTo: won, isWon: false }
        : { ...common, title: won, wonOver: lost };
    }),
  );
