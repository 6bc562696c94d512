/*
 * Builds the purchases hub: a switch between segments, the entries or plans of the chosen one, and
 * further lists and suggestions under 'all'. The segment passed in is looked at first, as some
 * values redirect to a page of their own; the rest sets the starting state, which the switch then
 * changes. Plans are shown inside the hub only in the expanded size class, and otherwise both ways
 * of asking for them lead to '/subscriptions'.
 */
import { useQuery } from '@tanstack/react-query';
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { NotAwaited } from '@/core/paint/NotAwaited';
import { myWorkQuery } from '@/core/queries/work';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { Row } from '@/kit/rows/Row';
import { useLayout } from '@/shell/frame/useLayout';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

import { PlanList } from '../plans/PlanList';
import { PurchasePage } from '../PurchasePage';
import { EntryList } from './EntryList';
import { FromYourCommunities } from './FromYourCommunities';
import { WorthSavingGrid } from './WorthSavingGrid';

const SEGMENTS = ['all', 'tickets', 'calls', 'plans'] as const;

/**
 * Leads to the full lists of orders, invoices and work requests. The last row needs at least one
 * request, so it stays away while that query loads or after it failed.
 */
function MoreLists() {
  const router = useRouter();
  const { orders, work } = useStrings();
  const { hub, list } = orders;
  const made = useQuery(myWorkQuery()).data?.requests ?? [];
  // Requests that wait for the member go before the total: with 5 made and 2 on the member's turn
  // the row speaks of 2, and with none waiting it speaks of all 5.
  const waiting = made.filter(({ yourTurn }) => yourTurn).length;
  return (
    <Card kind="list" divided style={styles.block}>
      <Row
        leading={<KitTile icon="box" />}
        title={hub.allOrders}
        meta={hub.allOrdersMeta}
        chevron
        onPress={() => router.push(toHref('/orders'))}
      />
      <Row
        leading={<KitTile icon="receipt" />}
        title={list.invoicesTitle}
        meta={hub.invoicesMeta}
        chevron
        onPress={() => router.push(toHref('/orders?invoiced=1'))}
      />
      {made.length > 0 ? (
        <Row
          leading={<KitTile icon="palette" />}
          title={work.mineRow}
          meta={waiting > 0 ? work.mineNeeds(waiting) : work.mineAll(made.length)}
          chevron
          onPress={() => router.push(toHref('/work-requests'))}
        />
      ) : null}
    </Card>
  );
}

function PhonePurchases({ initial }: { initial?: string }) {
  const router = useRouter();
  const { orders, shell } = useStrings();
  const holdsPlans = useLayout().sizeClass === 'expanded';
  // The search checks the plain string and narrows its type in one step: an unknown or absent
  // value finds nothing and becomes 'all'. It counts for the first render only, as later changes
  // come from the switch.
  const [segment, setSegment] = useState(SEGMENTS.find((key) => key === initial) ?? 'all');
  // Where plans have their own page, choosing them pushes that page and leaves the segment
  // untouched, so the hub still shows the former choice on the way back.
  return (
    <PurchasePage title={shell.me.purchasesAndPlans} fallback={toHref('/me')}>
      <Segmented
        label={shell.me.purchasesAndPlans}
        options={SEGMENTS.map((key) => ({ key, label: orders.hub.segments[key] }))}
        value={segment}
        onChange={(key) =>
          key === 'plans' && !holdsPlans ? router.push(toHref('/subscriptions')) : setSegment(key)
        }
      />
      {segment === 'plans' ? (
        <View style={styles.block}>
          <PlanList cards />
        </View>
      ) : (
        <EntryList segment={segment} />
      )}
      {segment === 'all' ? (
        <>
          <MoreLists />
          <NotAwaited>
            <FromYourCommunities />
            <WorthSavingGrid />
          </NotAwaited>
        </>
      ) : null}
    </PurchasePage>
  );
}

function PurchasesBody({ segment }: { segment?: string }) {
  const { sizeClass } = useLayout();
  // 'orders' is not among SEGMENTS, so without this redirect it would end up as 'all'.
  if (segment === 'orders') return <Redirect href={toHref('/orders')} />;
  // Uses the same size class test as the switch in PhonePurchases; the two have to agree, or plans
  // would open differently by link and by tap.
  if (segment === 'plans' && sizeClass !== 'expanded') return <Redirect href={toHref('/subscriptions')} />;
  // The key mounts the page anew when the segment passed in changes; without it the state would
  // keep the earlier segment.
  return <PhonePurchases key={segment} initial={segment} />;
}

/** The one place for all that I have bought. */
export const Purchases = ({ segment }: { segment?: string }) => (
  <FirstPaint name="purchases" skeleton={<SubPageSkeleton />}>
    <PurchasesBody segment={segment} />
  </FirstPaint>
);

const styles = StyleSheet.create({ block: { marginTop: 14 } });
