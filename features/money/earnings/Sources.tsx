/*
 * Totals recent ledger lines by source and draws a row for each, with its count and its sum. While
 * there is no source to show, ListState stands in for the card.
 */
import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { ManageMoney01Row as SourceRow } from './designs/ManageMoney01';
import { lastLinesQuery, sourcesOf } from './earnedWith';

/** What the last 30 days were earned with. */
export function Sources() {
  const { earnings } = useStrings();
  const lines = useQuery(lastLinesQuery());
  const sources = sourcesOf(lines.data ?? [], (kind) => earnings.line[kind]);
  // Loading, failure and an empty result all end up here. The query is passed along so that
  // ListState can tell them apart.
  if (!sources.length)
    return <ListState query={lines} empty={<EmptyState kitIcon="chart" title={earnings.noSource} />} />;
  // A sum of -5000 paise is drawn as going out, while zero counts as in. Names serve as keys, so
  // sourcesOf has to return each name once.
  return (
    <Card kind="list">
      {sources.map(({ name, sales, earnedPaise }) => (
        <SourceRow
          key={name}
          row={{
            text: name,
            meta: earnings.sourceCount(sales),
            lead: { k: 'io', dir: earnedPaise < 0 ? 'out' : 'in' },
            ends: [{ k: earnedPaise < 0 ? 'val-out' : 'val-in', text: rupees(earnedPaise) }],
          }}
        />
      ))}
    </Card>
  );
}
