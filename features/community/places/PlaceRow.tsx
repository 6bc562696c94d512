import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { eventWhen } from '@/features/events/eventWhen';
import type { BuyRow } from '@/features/hub/buy/BuySection';
import { dotted } from '@/features/hub/buy/buyWords';
import { OfferRow } from '@/features/hub/buy/rows/OfferRow';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { KitTile } from '@/kit/cards/KitTile';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

export interface Host {
  creatorName: string;
  creatorPhoto: string | null;
}

const LEAD = 48;

function Lead({ row, creatorName, creatorPhoto }: Host & { row: BuyRow }) {
  const { event, photo, product, icon, tone, art } = row;
  if (event) return <CalendarDate iso={event.startsAt} />;
  if (photo) return <PersonPhoto name={creatorName} uri={creatorPhoto} size={LEAD} />;
  return (
    <View style={styles.lead}>
      <KitTile icon={icon} size={LEAD} tone={tone} art={art ? tone : undefined} />
      {product?.photoKey ? <ProductImage assetId={product.photoKey} fill bare thumb square /> : null}
    </View>
  );
}

function useMeta({ meta, was, product, event }: BuyRow) {
  const locale = useLocale();
  const { online } = useStrings().nicheB.buyRows;
  if (event)
    return dotted(eventWhen(event.startsAt, event.endsAt, locale), event.location?.trim() || online, meta);
  if (!product) return meta;
  return (
    <>
      {product.line ? `${product.line}\n` : null}
      <Text weight="bold">{product.price}</Text>
      {was ? ' ' : null}
      {was ? (
        <Text tone="muted" style={styles.was}>
          {was}
        </Text>
      ) : null}
      {product.stock ? ` · ${product.stock}` : null}
    </>
  );
}

/** A row that no niche has drawn for itself. */
export function PlaceRow({ row, ...host }: Host & { row: BuyRow }) {
  const { title, verb, status, chevron, onPress, onPressIn } = row;
  return (
    <OfferRow
      leading={<Lead row={row} {...host} />}
      title={title}
      meta={useMeta(row)}
      mini={status || chevron ? undefined : verb}
      right={
        status && (
          <Tag label={status.text} tone={status.tone === 'green' ? 'mint' : 'plain'} style={styles.status} />
        )
      }
      chevron={chevron || (!verb && !status)}
      onPress={onPress}
      onPressIn={onPressIn}
    />
  );
}

const styles = StyleSheet.create({
  lead: { width: LEAD, height: LEAD, borderRadius: 15, overflow: 'hidden' },
  was: { textDecorationLine: 'line-through' },
  status: { alignSelf: 'center' },
});
