/*
 * Draws the card of a lookbook: a row of pictures, a head and the offer's foot. Title and cover
 * come from the offer, while the further pictures, the format and the description come from the
 * shop product once there is one.
 */
import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { PhotoRow } from '../../kit/pictures/PhotoRow';
import { HubTop } from '../../kit/text/HubTop';
import { OfferFoot } from './OfferFoot';
import { useShopProduct } from './useShopProduct';

/** A book of outfits, with its first three pictures side by side. */
export function Lookbook({ data, onOpen }: HubBodyProps<OfferCardData>) {
  const words = useStrings().offers.hubV7B;
  const product = useShopProduct(data);
  // Falls back to the offer's own picture while there is no product or when it has no pictures, so
  // the row has at least one entry. Five pictures give the first three, two give both.
  const keys = product?.imageKeys.length ? product.imageKeys.slice(0, 3) : [data.imageKey];
  return (
    <>
      <PhotoRow>
        {keys.map((key, at) => (
          <HubMedia key={at} uri={publicAssetUrl(key)} icon="bag" height={[170, 132]} />
        ))}
      </PhotoRow>
      <HubTop
        head={{
          kicker: [words.lookbook, product?.facts.format],
          title: data.title,
          line: product?.description,
        }}
      />
      <OfferFoot data={data} onOpen={onOpen} icon="book" get={words.getLookbook} open={words.openLookbook} />
    </>
  );
}
