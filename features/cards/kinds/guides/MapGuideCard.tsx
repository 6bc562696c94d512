/*
 * Draws the card of a map guide: the drawn map, a rule, a head with chips and the offer's foot.
 * The title comes from the offer, the description and chips from the shop product.
 */
import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubChips } from '../../kit/text/HubChips';
import { HubRule } from '../../kit/text/HubSection';
import { HubTop } from '../../kit/text/HubTop';
import { MapArt } from './MapArt';
import { OfferFoot } from './OfferFoot';
import { useShopProduct } from './useShopProduct';

export function MapGuide({ data, onOpen }: HubBodyProps<OfferCardData>) {
  const words = useStrings().offers.hubV7B;
  // May be undefined, which leaves the card without a description or chips.
  const product = useShopProduct(data);
  // In the chips, `flatMap` turns a missing or empty fact into an empty list and so drops it: a
  // missing format with a usage given leaves one chip.
  return (
    <>
      <MapArt />
      <HubRule />
      <HubTop head={{ kicker: words.mapGuide, title: data.title, line: product?.description }} gap={10}>
        <HubChips items={[product?.facts.format, product?.facts.usage].flatMap((fact) => fact || [])} />
      </HubTop>
      <OfferFoot data={data} onOpen={onOpen} icon="mappin" get={words.getMap} open={words.openMap} />
    </>
  );
}
