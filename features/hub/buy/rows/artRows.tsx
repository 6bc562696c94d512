import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { KitTile } from '@/kit/cards/KitTile';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { MonthTile } from '@/kit/figures/MonthTile';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Img } from '@/kit/pictures/Img';
import type { TileTone } from '@/kit/theme/tileTones';

import { OfferRow, type OfferWords, Under } from './OfferRow';

interface ArtRowProps extends OfferWords {
  icon: KitIconName;
  art?: TileTone;
  /** A round tile in the community's soft colour. */
  solid?: boolean;
  bare?: boolean;
  size?: number;
  oneLine?: boolean;
  /** A stored picture that stands in place of the tile. */
  thumb?: string | null;
}

export function ArtRow({ icon, art, solid, bare, size = 44, oneLine, thumb, ...words }: ArtRowProps) {
  const leading = thumb ? (
    <ProductImage assetId={thumb} size={size} kitIcon={icon} />
  ) : (
    <KitTile icon={icon} size={size} art={solid ? undefined : art} round={solid} soft={solid} bare={bare} />
  );
  return <OfferRow {...words} leading={leading} cut={oneLine ? 'all' : undefined} />;
}

export const DateRow = ({ iso, ...words }: OfferWords & { iso: string }) => (
  <OfferRow {...words} leading={<CalendarDate iso={iso} />} day={shortDate(iso)} />
);

interface SeatCardProps extends Omit<OfferWords, 'mini'> {
  iso: string;
  tone: TileTone;
  left?: string;
  /** The share of the seats that is gone. */
  taken?: number;
}

export const SeatCard = ({ iso, tone, left, taken, ...words }: SeatCardProps) => (
  <OfferRow
    {...words}
    leading={<MonthTile iso={iso} tone={tone} />}
    right={left ? <Tag tone="gold" label={left} /> : null}
    under={taken === undefined ? null : <Under scarce value={taken} />}
  />
);

const COVER = 52;

export function CoverRow({ uri, icon, ...words }: OfferWords & { uri: string | null; icon: KitIconName }) {
  const tile = <KitTile soft icon={icon} size={COVER} />;
  const cover = (
    <View style={styles.cover}>
      <Img uri={uri} w={COVER} h={COVER} fallback={tile} style={StyleSheet.absoluteFill} />
    </View>
  );
  return <OfferRow {...words} leading={uri ? cover : tile} />;
}

export const PersonRow = ({ name, photo, ...words }: OfferWords & { name: string; photo: string | null }) => (
  <OfferRow {...words} leading={<PersonPhoto name={name} uri={photo} size={46} />} />
);

const styles = StyleSheet.create({
  cover: { width: COVER, height: COVER, borderRadius: 16, overflow: 'hidden' },
});
