import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { BuyRow, BuySection } from '@/features/hub/buy/BuySection';
import { CreatorDraftsBuy } from '@/features/selling/CreatorDraftsBuy';
import { useSellBlocked } from '@/features/selling/sellGate';
import { Card } from '@/kit/cards/Card';
import { SectionHead } from '@/kit/page/SectionHead';
import { Hair } from '@/kit/rows/Hair';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import { type Host, PlaceRow } from './PlaceRow';

export const PlaceRows = ({ rows, ...host }: Host & { rows: readonly BuyRow[] }) => (
  <Card kind="list">
    {rows.map((row, at) => (
      <Fragment key={row.key}>
        {at > 0 ? <Hair inset={74} /> : null}
        <PlaceRow row={row} {...host} />
      </Fragment>
    ))}
  </Card>
);

/** The first few things of a place, and the way to all of them. */
export function PlaceSection({
  section,
  creator,
  ...host
}: Host & { section: BuySection; creator: boolean }) {
  const { buy } = useStrings().community;
  const { label, heading, count = 0, rows, allRows, onAll, products, seeAll, open } = section;
  const shown = allRows ?? rows.slice(0, onAll ?? (products ? 4 : 3));
  const hasMore = seeAll || rows.some((row) => !shown.includes(row));
  const manages = creator && (hasMore || seeAll !== false);
  return (
    <View role="group" aria-label={label}>
      <SectionHead
        title={heading ?? label}
        count={count > 1 ? count : undefined}
        manage={manages ? { label: buy.manage, onPress: open } : undefined}
        action={hasMore && !creator ? buy.seeAll : undefined}
        onAction={open}
      />
      <PlaceRows rows={shown} {...host} />
    </View>
  );
}

export const PlacesLoading = () => (
  <Card kind="list" style={styles.apart}>
    <SkeletonRows count={2} circle />
  </Card>
);

/** For a creator who may not sell yet: the products that wait for it. */
export function CreatorPlacesNote({ communityId }: { communityId: string }) {
  if (!useSellBlocked()) return null;
  return (
    <View style={styles.apart}>
      <CreatorDraftsBuy communityId={communityId} />
    </View>
  );
}

const styles = StyleSheet.create({ apart: { marginTop: 24 } });
