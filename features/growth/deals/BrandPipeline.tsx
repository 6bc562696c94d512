/*
 * Reads the brand enquiries through one query and shows those of the chosen bucket as rows. The
 * list is narrowed on the client, so changing the filter only sets state. Until there is data, the
 * query goes to ListState; after that the filter, the rows or an empty note, and the explanation
 * are all drawn from the same array. A row answers a new deal on the spot, and a press on the row
 * opens the deal's page.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { BrandEnquiry } from '@/contract/brands';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { brandEnquiriesQuery } from '@/core/queries/me';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';

import { DealMark } from './DealMark';
import { DealsEmpty } from './DealsEmpty';
import { HowBrandDealsWork } from './HowBrandDealsWork';
import { StageChip } from './StageChip';
import { StageFilter } from './StageFilter';
import { type Bucket, stageOf } from './stages';
import { useDealActions } from './useDealActions';
import { useRunning } from './useRunning';
import { WorkPageCard } from './WorkPageCard';

/** Every brand that wrote to the creator, by how far the deal has come. */
export function BrandPipeline({ c }: { c?: string }) {
  const { growth, work } = useStrings();
  // An id that is not among the communities the person runs falls back to the current one, then to
  // the first they run. With none at all it is null, hence the optional chaining below.
  const community = useRunning(c);
  const query = useQuery(brandEnquiriesQuery());
  const [bucket, setBucket] = useState<Bucket>('new');
  // The empty array only stands in while there is no data. The check on `query.data` below is what
  // tells loading from a creator without deals.
  const deals = query.data ?? [];
  // Compared by bucket and not by status, so 'done' brings up the declined deals too.
  const shown = deals.filter(({ status }) => stageOf(status) === bucket);
  return (
    <ManagePage
      title={growth.brand.deals.title}
      communityId={community?.id}
      purpose={work.brandDeals.purpose}
    >
      <Stack>
        <WorkPageCard />
        {query.data ? (
          <>
            {deals.length ? <StageFilter all={deals} value={bucket} onChange={setBucket} /> : null}
            {shown.length ? (
              <Card kind="list" divided>
                {shown.map((deal) => (
                  <DealRow key={deal.id} deal={deal} n={deals.indexOf(deal)} />
                ))}
              </Card>
            ) : (
              <DealsEmpty stage={bucket} none={deals.length === 0} />
            )}
            <HowBrandDealsWork collapsed={deals.length > 0} />
          </>
        ) : (
          <ListState query={query} empty={null} />
        )}
      </Stack>
    </ManagePage>
  );
}

/**
 * `n` is the place in the full list, not among the rows shown, so a deal keeps its mark's colour
 * when the filter changes. The deal at index 3 gets TONES[2], 'violet', even as the first row of
 * its bucket.
 */
function DealRow({ deal, n }: { deal: BrandEnquiry; n: number }) {
  const router = useRouter();
  const { deals } = useStrings().growth.brand;
  // No `onOpenThread` is given, so a reply that ends in a thread leaves this page through the
  // router.
  const { reply, replyingId } = useDealActions();
  // Only a null budget reads as none given; 0 would be formatted as an amount.
  const { id, brandName, budgetPaise, brief, status } = deal;
  const isNew = status === 'new';
  return (
    <Row
      leading={<DealMark e={deal} n={n} />}
      title={brandName}
      meta={`${budgetPaise === null ? deals.noBudget : rupees(budgetPaise)} · ${brief}`}
      unread={isNew}
      right={
        isNew ? (
          <Button
            variant="mini"
            miniTone="soft"
            on="card"
            aria-label={`${deals.reply}: ${brandName}`}
            title={deals.reply}
            loading={replyingId === id}
            onPress={() => reply(deal)}
          />
        ) : (
          <StageChip status={status} />
        )
      }
      onPress={() => router.push({ pathname: '/(app)/growth/brand-deal', params: { id } })}
    />
  );
}
