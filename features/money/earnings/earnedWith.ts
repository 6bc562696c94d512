import { queryOptions } from '@tanstack/react-query';

import type { LedgerLine } from '@/contract/earnings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export interface Source {
  name: string;
  sales: number;
  earnedPaise: number;
}

const EARNING = new Set<LedgerLine['kind']>(['sale', 'refund', 'credit_spend', 'tip', 'chargeback']);

type SourceLine = Pick<LedgerLine, 'kind' | 'itemName' | 'availablePaise' | 'heldPaise'>;

/** What each thing has earned, refunds taken off, the best first. What is held counts as well. */
export function sourcesOf(
  lines: readonly SourceLine[],
  nameOf: (kind: LedgerLine['kind']) => string,
): Source[] {
  const sources = new Map<string, Source>();
  for (const { kind, itemName, availablePaise, heldPaise } of lines) {
    if (!EARNING.has(kind)) continue;
    const name = itemName ?? nameOf(kind);
    const source = sources.get(name) ?? { name, sales: 0, earnedPaise: 0 };
    sources.set(name, {
      name,
      sales: source.sales + (kind === 'sale' ? 1 : 0),
      earnedPaise: source.earnedPaise + availablePaise + heldPaise,
    });
  }
  return [...sources.values()].toSorted((a, b) => b.earnedPaise - a.earnedPaise);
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
