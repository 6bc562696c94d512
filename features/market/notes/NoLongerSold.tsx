import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { RetiredProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { BagTop } from '../bag/BagButton';
import { FlowPage } from '../kit/FlowPage';
import { ProductImage } from '../kit/ProductImage';
import { shopHref } from '../marketHrefs';
import { ShopFrame } from '../shop/ShopFrame';
import { useShopTitle } from '../shop/useShopTitle';
import { StillInStock } from './StillInStock';
import { UnlocksReview } from './unlocks';

/** In place of a product that has left the shop. Who owns it still gets to it. */
export function NoLongerSold({ communityId, product }: { communityId: string; product: RetiredProduct }) {
  const router = useRouter();
  const {
    community: { shop },
    market,
    modMarket,
  } = useStrings();
  const { title, communityName } = useShopTitle(communityId);
  const { id, kind, name, imageKeys, owned } = product;
  const texts = modMarket.product;
  return (
    <ShopFrame
      title={title}
      subtitle={communityName}
      onBack={() => goBack(router, shopHref(communityId))}
      right={<BagTop communityId={communityId} />}
    >
      <FlowPage
        bar={
          <ButtonRow>
            {owned ? (
              <Button
                variant="secondary"
                title={market.openInPurchases}
                onPress={() => router.push(toHref('/orders'))}
              />
            ) : null}
            <Button title={shop.edge.otherPicks} onPress={() => router.dismissTo(shopHref(communityId))} />
          </ButtonRow>
        }
      >
        <View style={styles.photo}>
          <ProductImage
            assetId={imageKeys[0]}
            seed={id}
            kitIcon={kind === 'digital' ? 'file' : 'bag'}
            w={768}
            fill
            square
          />
        </View>
        <View style={styles.words}>
          <Tag label={texts.retired} tone="track" />
          <Text role="heading" variant="heading">
            {name}
          </Text>
          <Text variant="purpose">{owned ? texts.retiredYours : texts.retiredBody}</Text>
        </View>
        {owned ? <UnlocksReview communityId={communityId} productId={id} /> : null}
        <StillInStock communityId={communityId} except={id} />
      </FlowPage>
    </ShopFrame>
  );
}

const styles = StyleSheet.create({
  photo: {
    height: 200,
    marginTop: 8,
    borderRadius: radius.hero,
    overflow: 'hidden',
    opacity: 0.4,
    filter: 'grayscale(1)',
  },
  words: { gap: 6, alignItems: 'flex-start' },
});
