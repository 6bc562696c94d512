import { StyleSheet, View } from 'react-native';

import type { ProductForSale } from '@/contract/checkout';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Img } from '@/kit/pictures/Img';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface ProductSummaryProps {
  product: ProductForSale;
  /** With the coupon, if there is one; null when there is nothing left to pay. */
  pricePaise: number | null;
}

interface SellerProps {
  community: NonNullable<ProductForSale['community']>;
  /** What is sold is the community itself, whose name is the heading. */
  unnamed: boolean;
}

function Seller({ community, unnamed }: SellerProps) {
  const { c } = useTheme();
  const { buy } = useStrings();
  return (
    <View style={styles.seller}>
      <Logo uri={publicAssetUrl(community.avatarKey)} name={community.name} size={34} />
      <View style={styles.grow}>
        {unnamed ? null : <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>{community.name}</Text>}
        <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{buy.by(community.creatorName)}</Text>
      </View>
    </View>
  );
}

function PriceLine({
  product: { interval, mrpPaise, openUntil, ...listed },
  pricePaise,
}: ProductSummaryProps & { pricePaise: number }) {
  const { c } = useTheme();
  const { buy } = useStrings();
  const wasPaise = pricePaise < listed.pricePaise ? listed.pricePaise : (mrpPaise ?? 0);
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <View>
      <View style={styles.price}>
        <Text style={[typeStyle('hero'), { color: c.ink }]}>{rupees(pricePaise)}</Text>
        {wasPaise > pricePaise ? (
          <Text aria-label={buy.was(rupees(wasPaise))} style={[meta, styles.struck]}>
            {rupees(wasPaise)}
          </Text>
        ) : null}
        <Text style={meta}>{interval ? buy.per[interval] : buy.once}</Text>
      </View>
      {interval ? <Text style={meta}>{buy.renews}</Text> : null}
      {openUntil ? <Text style={meta}>{buy.openUntil(shortDate(openUntil))}</Text> : null}
    </View>
  );
}

/** Who sells what, for how much, and what is in it. */
export function ProductSummary({ product, pricePaise }: ProductSummaryProps) {
  const { c } = useTheme();
  const { buy } = useStrings();
  const { community, credits, imageKey, inside } = product;
  const description = credits ? null : product.description;
  return (
    <Card kind="bare" style={styles.card}>
      {imageKey ? <Img uri={publicAssetUrl(imageKey)} w={640} h={280} style={styles.cover} /> : null}
      <View style={styles.body}>
        {community ? (
          <Seller community={community} unnamed={community.name === product.name} />
        ) : (
          <KitIcon name="wallet" size="l" color={c.primary} />
        )}
        <View style={styles.words}>
          <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
            {credits ? buy.credits.name(credits) : product.name}
          </Text>
          {description ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{description}</Text> : null}
        </View>
        {inside.length > 0 ? (
          <View role="list" aria-label={buy.inside} style={styles.inside}>
            {inside.map((line) => (
              <View key={line} role="listitem" style={styles.line}>
                <KitIcon name="check" size="s" color={c.mint.ink} style={styles.tick} />
                <Text style={[typeStyle('body'), styles.grow, { color: c.ink }]}>{line}</Text>
              </View>
            ))}
          </View>
        ) : null}
        {pricePaise === null ? null : (
          <>
            <Hair />
            <PriceLine product={product} pricePaise={pricePaise} />
          </>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  cover: { width: '100%', aspectRatio: 16 / 7, maxHeight: 220 },
  body: { padding: 18, gap: 16 },
  seller: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { gap: 6 },
  inside: { gap: 8 },
  line: { flexDirection: 'row', gap: 10 },
  tick: { marginTop: 2 },
  grow: { flex: 1 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  struck: { textDecorationLine: 'line-through' },
});
