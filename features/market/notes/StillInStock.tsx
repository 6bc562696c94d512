import { useRouter } from 'expo-router';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap } from '@/kit/theme/sizes';

import { KitArtTile } from '../kit/KitArtTile';
import { productLook } from '../kit/productLook';
import { productHref } from '../marketHrefs';
import { useMarket } from '../marketReads';

/** Beside a product that cannot be had: one that can. */
export function StillInStock({ communityId, except }: { communityId: string; except: string }) {
  const router = useRouter();
  const { edge } = useStrings().community.shop;
  const other = useMarket(communityId).data?.products.find(
    ({ id, kind, stock }) => id !== except && kind === 'physical' && (stock ?? 0) > 0,
  );
  if (!other) return null;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={edge.stillInStock} />
      <Card kind="list">
        <Row
          leading={<KitArtTile {...productLook(other.kind, 1)} size={44} photo={other.imageKeys[0]} />}
          title={other.name}
          meta={edge.nLeft(other.stock ?? 0)}
          right={<Text style={typeStyle('value')}>{rupees(other.pricePaise)}</Text>}
          onPress={() => router.push(productHref(communityId, other.id))}
        />
      </Card>
    </>
  );
}
