import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import type { BuyRow } from '@/features/hub/buy/BuySection';
import { MetaWords } from '@/features/hub/buy/rows/OfferRow';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { FinalRow } from './FinalRow';
import { DayTile, PastelIcon, Thumb, TILE } from './placeTiles';

export interface Host {
  creatorName: string;
  creatorPhoto: string | null;
}

function verbButton({ title, onPress, onPressIn }: BuyRow, verb: string) {
  if (!verb) return null;
  return (
    <Button
      variant="mini"
      title={verb}
      accessibilityLabel={`${verb}, ${title}`}
      onPress={onPress}
      onPressIn={onPressIn}
    />
  );
}

/** How it stands, else its button. */
function useRowEnd(row: BuyRow, verb: string) {
  const { c } = useTheme();
  const { status } = row;
  if (!status) return row.verb ? verbButton(row, verb) : null;
  return (
    <Text
      numberOfLines={1}
      style={[typeStyle('type'), { color: status.tone === 'green' ? c.mint.ink : c.meta }]}
    >
      {status.text}
    </Text>
  );
}

export function EventItem({ row, trip }: { row: BuyRow; trip: Event }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { nicheA, community } = strings;
  const { location, fromPricePaise } = trip;
  const startsAt = asInIndia(trip.startsAt);
  const place = location?.trim() || nicheA.today.online;
  const price = fromPricePaise > 0 ? rupees(fromPricePaise) : community.about.free;
  return (
    <FinalRow
      icon={row.icon}
      lead={<CalendarDate iso={startsAt} />}
      title={row.title}
      meta={
        <>
          <Text style={[typeStyle('type'), { color: c.accentInk }]}>
            {inIndia(timeOf(startsAt).toLowerCase(), strings)}
          </Text>
          {` · ${place} · ${price}`}
        </>
      }
      below={verbButton(row, row.verb)}
      onPress={row.onPress}
      onPressIn={row.onPressIn}
    />
  );
}

interface ProductRowProps {
  row: BuyRow;
  product: NonNullable<BuyRow['product']>;
  /** The word on its button. */
  buy: string;
}

export function ProductRow({ row, product, buy }: ProductRowProps) {
  const { c } = useTheme();
  const { title, meta, was, onPress, onPressIn } = row;
  const { photoKey, price, stock } = product;
  const line = price ? dotted(product.line, stock) : meta;
  return (
    <Row
      leading={<Thumb assetId={photoKey} icon="bag" />}
      title={
        <Text numberOfLines={2} textBreakStrategy="balanced" style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </Text>
      }
      meta={
        <>
          {line ? <MetaWords lines={1}>{line}</MetaWords> : null}
          {price ? (
            <Text numberOfLines={1} style={[typeStyle('itemStrong'), { color: c.ink }]}>
              {was ? `${price} ` : price}
              {was ? <Text style={[styles.was, { color: c.meta }]}>{was}</Text> : null}
            </Text>
          ) : null}
        </>
      }
      right={useRowEnd(row, buy)}
      onPress={onPress}
      onPressIn={onPressIn}
    />
  );
}

function Lead({ row, creatorName, creatorPhoto }: Host & { row: BuyRow }) {
  const { photo, days, art, chevron, icon, tone } = row;
  if (photo) return <PersonPhoto name={creatorName} uri={creatorPhoto} size={TILE} />;
  if (days) return <DayTile days={days} tone={tone} />;
  if (art) return <KitTile icon={icon} size={TILE} tone={tone} art={tone} />;
  if (!chevron) return <Thumb icon={icon} />;
  return (
    <View style={styles.round}>
      <PastelIcon round icon={icon} tone={tone} />
    </View>
  );
}

function PlainRow({ row, ...host }: Host & { row: BuyRow }) {
  const { c } = useTheme();
  const { title, meta, verb, chevron, onPress, onPressIn } = row;
  const end = useRowEnd(row, chevron ? '' : verb);
  return (
    <FinalRow
      lead={<Lead row={row} {...host} />}
      title={title}
      meta={meta}
      right={end ?? <KitIcon name="chev" size="s" color={c.ink3} />}
      onPress={onPress}
      onPressIn={onPressIn}
    />
  );
}

/** A row of a place: as its niche draws it, else by what it holds. */
export function PlaceRow({ row, ...host }: Host & { row: BuyRow }) {
  if (row.element) return row.element;
  if (row.product) return <ProductRow row={row} product={row.product} buy={row.verb} />;
  return row.event ? <EventItem row={row} trip={row.event} /> : <PlainRow row={row} {...host} />;
}

const styles = StyleSheet.create({
  was: { ...typeStyle('meta'), textDecorationLine: 'line-through' },
  // The words of all rows begin at one edge.
  round: { width: TILE, alignItems: 'center' },
});
