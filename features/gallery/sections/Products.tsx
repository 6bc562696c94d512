import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { Text } from '@/kit/text/Text';

import { BillLine } from '../../market/kit/BillLine';
import { Centred } from '../../market/kit/Centred';
import { FlowPage } from '../../market/kit/FlowPage';
import { KitArtTile } from '../../market/kit/KitArtTile';
import { KitProductCard } from '../../market/kit/KitProductCard';
import { Price } from '../../market/kit/Price';
import { productLook } from '../../market/kit/productLook';
import { ProductRow } from '../../market/kit/ProductRow';
import { ProductTile } from '../../market/kit/ProductTile';
import { deliveryLine, digitalPromise } from '../../market/kit/productWords';
import { QtyMinis } from '../../market/kit/QtyMinis';
import { ShopHead } from '../../market/kit/ShopHead';
import { stockOf } from '../../market/kit/stockOf';
import { useMarket } from '../../market/marketReads';
import { kindLine } from '../../market/nicheShop';
import { PhotoPages } from '../../market/product/PhotoPages';
import { MARKET_MASTER_WIDTH, MarketShop } from '../pieces/market/MarketShop';
import { TitleBar } from '../pieces/market/TitleBar';
import { LookPieceThumb } from '../../niche/look/LookPieceThumb';
import { FromRiverside } from '../FromRiverside';

const nothing = () => {};

function Bag({ product }: { product: MarketProduct }) {
  const strings = useStrings();
  const { market } = strings;
  const [count, setCount] = useState(1);
  const total = rupees(count * product.pricePaise);
  return (
    <View style={styles.page}>
      <FlowPage gutter={0} sum="Total" amount={total} bar={<Button title="Pay" />}>
        <ShopHead
          title={market.title}
          sub="Riverside Runners"
          purpose={deliveryLine(strings, product.shipping)}
        />
        <Card>
          <View style={styles.line}>
            <KitArtTile {...productLook(product.kind, 0)} photo={product.imageKeys[0]} />
            <Text variant="rowTitle" style={styles.grows}>
              {product.name}
            </Text>
            <Centred>
              <QtyMinis value={count} onChange={setCount} less={market.qtyLess} more={market.qtyMore} />
            </Centred>
          </View>
          <BillLine label={product.name} value={total} />
          <BillLine label={market.deliveryFree} value={rupees(0)} green />
        </Card>
      </FlowPage>
    </View>
  );
}

const FOLD = 160;

function FoldingHeader({ communityId, photos }: { communityId: string; photos: string[] }) {
  const [scrolled] = useState(() => new Animated.Value(0));
  const [saved, setSaved] = useState(false);
  const fade = (start: number, end: number, from: number, to: number) =>
    scrolled.interpolate({
      inputRange: [start * FOLD, end * FOLD],
      outputRange: [from, to],
      extrapolate: 'clamp',
    });
  return (
    <View style={{ height: FOLD + 56 }}>
      <ScrollView
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrolled.setValue(nativeEvent.contentOffset.y)}
        contentContainerStyle={{ paddingBottom: FOLD + 56 }}
      >
        <View style={{ height: FOLD + 56 }}>
          <PhotoPages keys={photos} seed={communityId} />
        </View>
      </ScrollView>
      <TitleBar
        communityId={communityId}
        fold={{ top: 0, bar: 56 }}
        fade={fade}
        onBack={nothing}
        onShare={nothing}
        onSave={() => setSaved(!saved)}
        saved={saved}
      />
    </View>
  );
}

function Shop({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const products = useMarket(communityId).data?.products ?? [];
  const [first] = products;
  if (!first) return null;
  return (
    <>
      <View style={styles.grid}>
        {products.slice(0, 6).map((product) => (
          <View key={product.id} style={styles.cell}>
            <KitProductCard
              title={product.name}
              price={rupees(product.pricePaise)}
              was={product.mrpPaise ? rupees(product.mrpPaise) : null}
              photo={product.imageKeys[0]}
              line={kindLine(strings, product)}
              soldOut={stockOf(product) === 'out' ? strings.market.soldOut : null}
              onPress={nothing}
            />
          </View>
        ))}
      </View>
      <Sample label="Tiles and rows">
        <View style={styles.grid}>
          {products.slice(3, 5).map((product) => (
            <ProductTile key={product.id} product={product} width={170} onPress={nothing} />
          ))}
        </View>
        <Card kind="list">
          {products.slice(5).map((product) => (
            <ProductRow key={product.id} product={product} onPress={nothing} />
          ))}
        </Card>
      </Sample>
      <Sample label="Price, promise, art, a piece of a look">
        <Price large pricePaise={first.pricePaise} mrpPaise={first.mrpPaise} />
        <Text variant="m">{digitalPromise(strings, products.find(({ file }) => file)?.file, null)}</Text>
        <View style={styles.line}>
          {[0, 1, 2, 3].map((at) => (
            <KitArtTile key={at} {...productLook('physical', at)} />
          ))}
          <LookPieceThumb assetId={first.imageKeys[0] ?? ''} x={0.5} y={0.44} />
        </View>
      </Sample>
      <Sample label="Photos under a floating title bar">
        <FoldingHeader
          communityId={communityId}
          photos={products.flatMap(({ imageKeys }) => imageKeys).slice(0, 3)}
        />
      </Sample>
      <Sample label="The shop as a list">
        <View style={{ height: 640, width: MARKET_MASTER_WIDTH, maxWidth: '100%' }}>
          <MarketShop embedded onOpenProduct={nothing} />
        </View>
      </Sample>
      <Bag product={first} />
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  cell: { width: 170 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grows: { flex: 1 },
  page: { height: 380 },
});

const Samples = () => <FromRiverside>{(id) => <Shop communityId={id} />}</FromRiverside>;

export const section: GallerySection = { title: 'Products', Samples };
