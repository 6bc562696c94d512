import { Fragment } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { BuyRow, BuySection } from '@/features/hub/buy/BuySection';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Hair } from '@/kit/rows/Hair';

import { type Host, PlaceRow } from './PlaceRow';

export const PlaceRows = ({ rows, ...host }: Host & { rows: readonly BuyRow[] }) => (
  <Card kind="list">
    {rows.map((row, at) => (
      <Fragment key={row.key}>
        {at > 0 ? <Hair inset={74} /> : null}
        {row.element ?? <PlaceRow row={row} {...host} />}
      </Fragment>
    ))}
  </Card>
);

interface PlaceSectionProps extends Host {
  section: BuySection;
  creator: boolean;
  /** It stands alone and shows all its rows. */
  whole?: boolean;
}

export function PlaceSection({ section, creator, whole = false, ...host }: PlaceSectionProps) {
  const { buy } = useStrings().community;
  const { label, heading, count, rows, allRows, onAll, products, seeAll, open } = section;
  const shown = whole ? rows : (allRows ?? rows.slice(0, onAll ?? (products ? 4 : 3)));
  const hasMore = seeAll || whole || rows.some((row) => !shown.includes(row));
  const word = creator ? buy.manage : buy.seeAll;
  return (
    <View role="group" aria-label={label}>
      <SectionLabel
        text={whole ? label : (heading ?? label)}
        count={count && count > 1 ? count : undefined}
        action={hasMore || (creator && seeAll !== false) ? word : undefined}
        onAction={open}
      />
      <PlaceRows rows={shown} {...host} />
    </View>
  );
}
