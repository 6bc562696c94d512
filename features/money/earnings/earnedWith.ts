import { queryOptions } from '@tanstack/react-query';

import type { LedgerLine } from '@/contract/earnings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

import { sharePaise } from './ledgerWords';

export interface Source {
  name: string;
  sales: number;
  earnedPaise: number;
}

const EARNING = new Set<LedgerLine['kind']>(['sale', 'refund', 'credit_spend', 'tip', 'chargeback']);

type SourceLine = Pick<
  LedgerLine,
  'id' | 'kind' | 'itemName' | 'earnedWith' | 'consultSessionId' | 'availablePaise' | 'heldPaise'
>;

/** What each thing has earned, refunds taken off, the best first. What is held counts as well. */
export function sourcesOf(
  lines: readonly SourceLine[],
  nameOf: (kind: LedgerLine['kind']) => string,
): Source[] {
  const sources = Map.groupBy(
    lines.filter(({ kind }) => EARNING.has(kind)),
    ({ kind, itemName, earnedWith }) => earnedWith ?? itemName ?? nameOf(kind),
  );
  return [...sources]
    .map(([name, own]) => {
      const sold = own.filter((line) => sharePaise(line) > 0);
      return {
        name,
        // A paid chat has a line for each of its minutes.
        sales: new Set(sold.map(({ id, consultSessionId }) => consultSessionId ?? id)).size,
        earnedPaise: own.reduce((sum, line) => sum + sharePaise(line), 0),
      };
    })
    .toSorted((a, b) => b.earnedPaise - a.earnedPaise);
}

/** All lines of the last 30 days: a sum over some of them would be wrong. */
export const lastLinesQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'earnings', 'last-lines'),
    async queryFn({ signal }) {
      const lines: LedgerLine[] = [];
      let cursor: string | null | undefined;
      do {
        const query = { window: '30d', type: 'all', limit: 100, cursor: cursor ?? undefined } as const;
        // oxlint-disable-next-line no-await-in-loop -- each page names the next one
        const page = await answerOf(api.GET('/v1/me/earnings/statement', { params: { query }, signal }));
        lines.push(...page.lines);
        cursor = page.nextCursor;
      } while (cursor);
      return lines;
    },
  });
