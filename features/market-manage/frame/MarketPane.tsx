import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { PaneTabs } from '@/kit/choices/PaneTabs';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { pageX } from '@/kit/theme/sizes';
import { PaneBar } from '@/kit/top/PaneBar';

import { OrdersBoard } from '../orders/OrdersBoard';
import { CouponRows } from './CouponRows';
import { manageHref } from './manageHref';
import { MarketSearch } from './MarketSearch';
import { NoShopRight } from './NoShopRight';
import { type MarketSegment, newEntry, SEGMENTS } from './segments';
import { ShopPhone } from './ShopPhone';
import { ShopTools } from './ShopTools';
import { useShopRights } from './useShopRights';

interface MarketPaneProps {
  communityId: string;
  /** Inside a frame that has cleared the status bar. */
  embedded: boolean;
  segment: MarketSegment;
  onSegment: (segment: MarketSegment) => void;
}

/** The seller's whole market in one pane of a wide window. */
export function MarketPane({ communityId, embedded, segment, onSegment }: MarketPaneProps) {
  const router = useRouter();
  const strings = useStrings();
  const { market, manageTab } = strings;
  const [orderId, setOrderId] = useState<string | null>(null);
  const may = useShopRights(communityId);
  const isOpen = segment === 'orders' ? may.orders : may.products;
  const entry = segment === 'orders' || !isOpen ? null : newEntry(strings, segment);
  const right = (
    <View style={styles.actions}>
      {entry ? (
        <View>
          <Button
            variant="mini"
            kitIcon="plus"
            title={entry.title}
            onPress={() => router.push(manageHref(communityId, entry.form))}
          />
        </View>
      ) : null}
      <MarketSearch />
    </View>
  );
  return (
    <Screen
      wide
      scroll={false}
      padded={false}
      blooms={false}
      style={styles.body}
      bar={<PaneBar title={market.title} topInset={!embedded} right={right} />}
    >
      <PaneTabs
        tabs={SEGMENTS.map((key) => ({ key, label: manageTab.shop[key] }))}
        active={segment}
        onPick={onSegment}
      />
      {!isOpen ? (
        <View style={styles.list}>
          <NoShopRight communityId={communityId} />
        </View>
      ) : segment === 'orders' ? (
        <OrdersBoard communityId={communityId} orderId={orderId} onOpen={setOrderId} />
      ) : (
        <ScrollView key={segment} contentContainerStyle={styles.list}>
          <Stack>
            {segment === 'discounts' ? (
              <CouponRows communityId={communityId} />
            ) : (
              <ShopPhone communityId={communityId} list={segment} />
            )}
          </Stack>
          <ShopTools communityId={communityId} />
        </ScrollView>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  body: { gap: 12, paddingBottom: 0 },
  list: { paddingHorizontal: pageX, paddingBottom: 28 },
});
