/*
 * Draws a shop deal with its picture, time left, saving and price. The deadline is worked out from
 * endsAt and the present time at each render, and together with the caller's closed flag it
 * decides whether the deal is over. An ended deal keeps its price but loses the clock chip and the
 * use of its button.
 */
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { percentOff } from '@/core/format/money';
import { deadlineOf, useLeftText } from '@/core/posts/deadlineOf';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { HubHead } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { useHubCreator } from '../../kit/useHubCreator';
import { Marks, PICTURE_HEIGHTS } from './Marks';

export interface DealData {
  product: string;
  store: string;
  pricePaise: number;
  /**
   * Shown struck through only when percentOff finds a saving; null when there is no former price.
   */
  wasPaise: number | null;
  endsAt: string;
  /** The key of a public asset, or the address of the shop's own picture. */
  imageUri: string | null;
  /**
   * Ends the deal whatever endsAt says. With false, the deadline alone decides.
   */
  closed: boolean;
  onGet: () => void;
}

/**
 * The button calls data.onGet; the onOpen of the body props is not read here.
 */
export function DealChannel({ data }: HubBodyProps<DealData>) {
  const { offers, hubLinks } = useStrings();
  const { first } = useHubCreator();
  const leftText = useLeftText();
  const { product, store, pricePaise, wasPaise, imageUri, onGet } = data;
  const deadline = deadlineOf(data.endsAt, useNow());
  // One flag drives three things, which must agree: the chip is dropped, the title becomes the
  // ended word and the button is disabled.
  const isOver = data.closed || deadline.unit === 'closed';
  // A falsy result removes both the saving in the line and the struck price in the foot, so
  // neither appears without the other.
  const off = percentOff(pricePaise, wasPaise);
  // The parts for the saving and the creator's earnings are falsy when there is nothing to say.
  // The creator is named here, since Marks is given null and shows only the advertisement mark.
  const line = dotted(
    store,
    off ? offers.hubKinds.percentOff(off) : null,
    first && offers.hubKinds.mayEarn(first),
  );
  return (
    <>
      <HubMedia
        uri={imageUri?.startsWith('https://') ? imageUri : publicAssetUrl(imageUri)}
        icon="tag"
        height={PICTURE_HEIGHTS}
      >
        <Marks first={null} />
        {isOver ? null : <HubMediaChip icon="clock" text={hubLinks.deal.endsIn(leftText(deadline))} />}
      </HubMedia>
      <HubSection rule={false}>
        <HubHead kicker={[hubLinks.deal.kicker, offers.affiliateLink]} title={product} line={line} />
      </HubSection>
      <HubFooter
        price={rupees(pricePaise)}
        was={off && wasPaise ? rupees(wasPaise) : null}
        action={{
          title: isOver ? offers.ended : hubLinks.deal.get,
          icon: 'bag',
          disabled: isOver,
          onPress: onGet,
        }}
      />
    </>
  );
}
