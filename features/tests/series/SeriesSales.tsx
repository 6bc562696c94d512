import { useQueryClient } from '@tanstack/react-query';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

import type { TestSeries } from '@/contract/tests';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery } from '@/core/queries/tests';
import { IncludedGroupsCard } from '@/features/selling/IncludedGroupsCard';
import { UnlistedNote } from '@/features/studio/UnlistedNote';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { useTestsCtx } from '../frame/useTestsCtx';

/** How a series is sold: its product has its price and its page. */
export function SeriesSales({ series }: { series: TestSeries }) {
  const { productId, status, platformUnlisted, pricePaise } = series;
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const may = useMay(communityId);
  const client = useQueryClient();
  const words = useStrings().tests;
  // Its product may just have been changed on its own page.
  useFocusEffect(
    useCallback(() => {
      const { queryKey } = seriesQuery(communityId);
      void client.invalidateQueries({ queryKey, exact: true }, { cancelRefetch: false });
    }, [client, communityId]),
  );
  const go = (page: string) => () => router.push(toHref(`/community/${communityId}/market/manage/${page}`));
  return (
    <Stack>
      <UnlistedNote unlisted={platformUnlisted} />
      {may('products.manage') || may('orders.manage') ? <SectionLabel text={words.onSale} /> : null}
      <Card kind="list" divided>
        {may('products.manage') ? (
          <Row
            chevron
            leading={<KitTile icon="tag" tone="teal" />}
            title={words.editProduct}
            meta={words.seriesStatus[status]}
            onPress={go(`new-product?productId=${productId}&from=page`)}
          />
        ) : null}
        {may('orders.manage') ? (
          <Row
            chevron
            leading={<KitTile icon="bag" tone="orange" />}
            title={words.orders}
            // Nothing of it is ever packed.
            onPress={go('orders?tab=delivered')}
          />
        ) : null}
      </Card>
      <IncludedGroupsCard {...{ communityId, productId }} isFree={!pricePaise} />
    </Stack>
  );
}
