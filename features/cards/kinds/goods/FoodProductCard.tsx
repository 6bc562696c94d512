/*
 * Draws the card of a food product from its data alone: a picture with an optional chip on it,
 * then head, facts and a footer with the price.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface FoodProductData extends HubHeadData, Priced {
  /**
   * The picture block is drawn without this too, with the utensils icon passed along.
   */
  imageUri?: string | null;
  /**
   * Null or an empty text leaves the chip out.
   */
  chip?: string | null;
  facts: readonly HubFactRow[];
}

export const FoodProductChannel = ({ data }: HubBodyProps<FoodProductData>) => (
  <>
    <HubMedia uri={data.imageUri} height={[160, 110]} icon="utensils">
      {data.chip ? <HubMediaChip text={data.chip} tone="light" at="top" /> : null}
    </HubMedia>
    <HubTop head={data} />
    <HubFacts rows={data.facts} />
    <HubFooter price={data.price} action={data.action} />
  </>
);
