import { useQueries } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { WorkLane, WorkRequest } from '@/contract/workRequests';
import { platformTime } from '@/core/clock/platformTime';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { workInboxQuery, workRequestQuery } from '@/core/queries/work';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { StatCard } from '@/kit/cards/StatCard';
import { Stack } from '@/kit/page/Stack';
import { MoneyRow } from '@/kit/rows/MoneyRow';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';

import { makingCount, moneyOf, moneyRows } from './orderMoney';
import { requestHref } from './requestHref';

/** In the others no money is held. */
const LANES: readonly WorkLane[] = ['in_progress', 'delivered', 'done'];

/** The money in a community's made-to-order work: what is held, and what was released. */
export function OrderMoney({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().manageTab.orderMoney;
  const [now] = useState(() => platformTime());
  const lanes = useQueries({ queries: LANES.map((lane) => workInboxQuery(communityId, lane)) });
  const rows = moneyRows(lanes.flatMap(({ data }) => data?.requests ?? []));
  const reads = useQueries({ queries: rows.map(({ id }) => workRequestQuery(communityId, id)) });
  const { heldPaise, recentPaise, lines } = moneyOf(
    reads.flatMap(({ data }) => data ?? []),
    now,
  );
  const all = [...lanes, ...reads];
  const failed = all.filter(({ data, error }) => error && !data);
  const isWaiting = all.some(({ isPending }) => isPending);
  const hasRows = lanes.some(({ data }) => data);

  function lineOf(r: WorkRequest) {
    const who = r.requester.name.trim() || r.requester.alias || words.member;
    if (r.heldPaise > 0) {
      const meta = r.status === 'disputed' ? words.onHold(who) : words.until(who);
      return { dir: 'out', icon: 'lock', amount: rupees(r.heldPaise), meta } as const;
    }
    const meta = r.acceptedAt ? words.accepted(who, shortDate(r.acceptedAt)) : words.until(who);
    return { dir: 'in', icon: 'arrowin', amount: `+${rupees(r.releasedPaise)}`, meta } as const;
  }

  return (
    <ManagePage communityId={communityId} title={words.title} section={words.section} purpose={words.purpose}>
      <Stack>
        {hasRows ? (
          <StatCard
            stats={[
              { label: words.held, value: rupees(heldPaise) },
              { label: words.paid30, value: rupees(recentPaise) },
              { label: words.making, value: String(makingCount(rows)) },
            ]}
          />
        ) : null}
        {lines.length > 0 ? (
          <Card kind="list">
            {lines.map((r, at) => (
              <MoneyRow
                key={r.id}
                {...lineOf(r)}
                wrap
                title={r.style?.name ?? r.brief}
                last={at === lines.length - 1}
                onPress={() => router.push(requestHref({ communityId, requestId: r.id }))}
              />
            ))}
          </Card>
        ) : null}
        {isWaiting && lines.length === 0 ? <SkeletonList variant="row" count={4} /> : null}
        {failed[0] ? (
          <ReadFailed error={failed[0].error} onRetry={() => failed.forEach((read) => void read.refetch())} />
        ) : null}
        {lines.length > 0 ? <Note text={words.rule} /> : null}
        {lines.length === 0 && !isWaiting && !failed[0] ? (
          <Note kitIcon="wallet" text={words.emptyAndRule} />
        ) : null}
      </Stack>
    </ManagePage>
  );
}
