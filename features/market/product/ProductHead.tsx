import { StyleSheet, View } from 'react-native';

import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { PhotoPages } from './PhotoPages';
import type { OpenProduct } from './usePurchaseStep';

interface ProductHeadProps extends Pick<OpenProduct, 'product' | 'choice'> {
  communityName: string;
  undeliverable: boolean;
  /** A bundle that opens a program. */
  opensProgram: boolean;
}

function photoHeight({ choice, opensProgram }: ProductHeadProps) {
  if (choice.soldOut) return 206;
  if (choice.gone !== undefined) return 176;
  return opensProgram ? 150 : 296;
}

/** The photos, the name and the price. */
export function ProductHead(props: ProductHeadProps) {
  const { product, choice, communityName, undeliverable, opensProgram } = props;
  const { c, isDark } = useTheme();
  const { buy, community, market } = useStrings();
  const { physical, soldOut, unitPaise, mrpPaise } = choice;
  const off = percentOff(unitPaise, mrpPaise);
  const deal =
    mrpPaise && mrpPaise > unitPaise ? (
      <View style={styles.line}>
        <Text variant="heading">{rupees(unitPaise)}</Text>
        <Text tone="meta" style={styles.was}>
          {rupees(mrpPaise)}
        </Text>
        {off > 0 && !soldOut ? (
          <Tag tone="mint" label={community.shop.percentOff(off)} style={styles.tag} />
        ) : null}
      </View>
    ) : null;
  return (
    <>
      <View style={[styles.card, { backgroundColor: c.sheet }]}>
        {product.imageKeys.length > 0 ? (
          <View style={{ height: photoHeight(props) }}>
            <PhotoPages keys={product.imageKeys} seed={product.id} />
          </View>
        ) : (
          <View style={styles.cover}>
            <Grad colors={[c.primarySoft, isDark ? c.inset : '#E3EBFF']} angle={135} />
            <KitIcon name={physical ? 'bag' : 'file'} size={40} color={c.primary} />
          </View>
        )}
        <View style={styles.words}>
          <Text role="heading" variant="heading">
            {product.name}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {[physical ? market.physical : market.digitalShort, communityName].filter(Boolean).join(' · ')}
          </Text>
          {product.owned ? (
            <Text weight="semibold" numberOfLines={2} style={{ color: c.mint.ink }}>
              {`${buy.youOwnThis} · ${buy.youOwnThisHint}`}
            </Text>
          ) : (
            deal
          )}
        </View>
      </View>
      {soldOut || undeliverable ? (
        <View style={styles.line}>
          {soldOut ? <Tag tone="danger" label={community.shop.edge.soldOut} /> : null}
          {undeliverable ? <Tag tone="danger" label={market.shipsIndiaOnly} /> : null}
        </View>
      ) : null}
      {opensProgram ? <Text variant="m">{community.restB.opensLine(physical)}</Text> : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 8, borderRadius: radius.hero, borderCurve: 'continuous', overflow: 'hidden' },
  cover: { height: 190, alignItems: 'center', justifyContent: 'center' },
  words: { padding: 16, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  was: { textDecorationLine: 'line-through' },
  tag: { alignSelf: 'center' },
});
