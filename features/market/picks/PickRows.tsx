/*
 * Builds the list rows for things that are bought elsewhere: affiliate picks and the tagged pieces
 * of looks. Both rows hand a picture, a title, some facts and a press to LinkRow, which lays them
 * out alike and leaves room for a control at the end. Opening and alerts go through the shared
 * pick actions; only a piece without a pick opens its address directly.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AffiliatePick } from '@/contract/picks';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { LookPieceThumb } from '@/features/niche/look/LookPieceThumb';
import { storeName } from '@/features/niche/look/storeName';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { Tag } from '@/kit/marks/Tag';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { Centred } from '../kit/Centred';
import { ProductImage } from '../kit/ProductImage';
import type { LookPiece } from './lookPieces';
import type { PickActions } from './usePickActions';

interface LinkRowProps {
  picture: ReactNode;
  title: string;
  /**
   * Missing facts may be passed as they are: null, undefined and empty text are dropped before
   * joining.
   */
  facts: (string | null | undefined)[];
  onPress: () => void;
  /** Stands beside the link, so that it can be pressed by itself. */
  end?: ReactNode;
  /** The end takes the place of the link's icon. */
  bare?: boolean;
}

/**
 * The end stands outside the large link, so pressing it doesn't also open the row. The icon is a
 * second way to the same onPress, and is hidden from screen readers and the tab order so that the
 * link isn't met twice.
 */
function LinkRow({ picture, title, facts, onPress, end, bare }: LinkRowProps) {
  // Filtering first avoids stray dots: a null price with the merchant "Shop" gives "Shop", not " ·
  // Shop".
  const line = facts.filter(Boolean).join(' · ');
  // The two halves belong together: control goes on the link and words on the text that describes
  // it.
  const { control, words } = useDescribed(line);
  return (
    <View style={styles.row}>
      <Press {...control} feel="wide" role="link" aria-label={title} onPress={onPress} style={styles.link}>
        {picture}
        <View style={styles.words}>
          <Text numberOfLines={2} style={typeStyle('row')}>
            {title}
          </Text>
          <Text {...words} variant="m" numberOfLines={1}>
            {line}
          </Text>
        </View>
      </Press>
      {end ? <Centred>{end}</Centred> : null}
      {bare ? null : (
        <Press aria-hidden tabIndex={-1} hitSlop={12} onPress={onPress}>
          <Icon name="external-link" size={16} color="muted" />
        </Press>
      )}
    </View>
  );
}

/**
 * Only null means that there is no price; 0 is formatted like any other amount.
 */
const priceOf = (paise: number | null) => (paise === null ? null : rupees(paise));

interface AffiliateRowProps {
  pick: AffiliatePick;
  actions: PickActions;
  onOpenProduct: (productId: string) => void;
}

/**
 * With a productId the tag is a link of its own to that product in the shop, while the rest of the
 * row still opens the pick. Without one the tag is a mere label.
 */
export function AffiliateRow({ pick, actions, onOpenProduct }: AffiliateRowProps) {
  const { market } = useStrings();
  const { id, productId } = pick;
  return (
    <LinkRow
      picture={<ProductImage assetId={pick.imageKey} seed={id} size={48} kitIcon="tag" />}
      title={pick.title}
      facts={[priceOf(pick.pricePaise), pick.merchant]}
      onPress={() => actions.open(id)}
      end={
        productId ? (
          <Press role="link" hitSlop={12} onPress={() => onOpenProduct(productId)}>
            <Tag label={market.inShop} tone="accent" />
          </Press>
        ) : (
          <Tag label={market.affiliateTag} tone="line" />
        )
      }
    />
  );
}

export function LookPieceRow({ piece, actions }: { piece: LookPiece; actions: PickActions }) {
  const { market } = useStrings();
  const { pickId, url } = piece;
  // Needs both a pick to watch and someone who can act. Otherwise this is a falsy value, not an
  // element, and LinkRow then shows no end and, as bare is false too, its usual icon.
  const bell = pickId && actions.canAct && (
    <Button
      variant="mini"
      kitIcon="bell"
      title={actions.hasAlert(pickId) ? market.alertOn : market.alertMe}
      loading={actions.isBusy(pickId)}
      onPress={() => actions.switchAlert(pickId)}
    />
  );
  // The piece's own url goes along with its pickId only as a fallback: actions.open prefers the
  // address in the list of picks.
  return (
    <LinkRow
      picture={<LookPieceThumb assetId={piece.imageAssetId} x={piece.x} y={piece.y} />}
      title={piece.product}
      facts={[priceOf(piece.pricePaise), storeName(url)]}
      onPress={() => (pickId ? actions.open(pickId, url) : void openInBrowser(url))}
      end={bell}
      bare={Boolean(bell)}
    />
  );
}

/**
 * The zero minimum widths let a long title shrink and be cut, instead of pushing the end out of
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14 },
  link: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
