import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { type ParcelGift, useParcelGift } from '../bag/useParcelGift';

interface GiftRowsProps {
  communityId: string;
  physical: boolean;
  gift: ParcelGift | null;
}

export function GiftRows({ communityId, physical, gift }: GiftRowsProps) {
  const router = useRouter();
  const { checkout, community } = useStrings();
  const clearGift = useParcelGift((store) => store.clear);
  const { parcel } = community.gift;
  const { bag } = community.shop;
  const open = (query = '') => router.push(toHref(`/community/${communityId}/market/gift${query}`));
  const tile = <KitTile icon="gift" size={40} />;
  return (
    <Card kind="list" divided>
      {physical ? (
        <Row
          leading={tile}
          title={parcel.bagRow}
          meta={gift ? checkout.order.giftFor(gift.name) : parcel.bagLine}
          chevron
          wrap
          onPress={() => open('?parcel=1')}
        />
      ) : null}
      {gift ? (
        <Row leading={<KitTile icon="x" size={40} />} title={checkout.order.noGift} onPress={clearGift} />
      ) : null}
      <Row
        leading={tile}
        title={physical ? parcel.planRow : bag.gift}
        meta={bag.giftLine}
        chevron
        wrap
        onPress={() => open()}
      />
    </Card>
  );
}
