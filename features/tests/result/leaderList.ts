import type { RankRow, TestRanks } from '@/contract/tests';

/** `isApart`: the reader's place, which lies below the rows that are shown. */
export function leaderList({
  rows,
  me,
}: Pick<TestRanks, 'rows' | 'me'>): { row: RankRow; isApart: boolean }[] {
  const shown = rows.map((row) => ({ row, isApart: false }));
  const isInside = me && rows.some(({ membershipId }) => membershipId === me.membershipId);
  return me && !isInside ? [...shown, { row: me, isApart: true }] : shown;
}

/** How many of the others did worse, in per cent. */
export function betterThan(rows: readonly RankRow[], me: Pick<RankRow, 'score'>) {
  const worse = rows.filter(({ score }) => score < me.score).length;
  return rows.length > 1 ? Math.round((100 * worse) / (rows.length - 1)) : 0;
}
