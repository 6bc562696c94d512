/*
 * Draws the foot of an offer card: the price, the struck former price and one button. The card
 * that uses it supplies the icon and both button words, and useHubAction settles which word is
 * shown and whether the button is closed.
 */
import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';
import type { KitIconName } from '@/kit/icons/kitIcons';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubFooter } from '../../kit/actions/HubFooter';
import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { useHubAction } from '../../kit/actions/useHubAction';

interface OfferFootProps extends HubBodyProps<OfferCardData> {
  icon: KitIconName;
  /** What the button says before the item is bought, and after. */
  get: string;
  open: string;
}

/**
 * An offer whose status is 'owned' gets a null price instead of a hubPrice call, so the word for
 * free is not shown for it.
 */
export function OfferFoot({ data, onOpen, icon, get, open }: OfferFootProps) {
  const { offers } = useStrings();
  const { title, closed } = useHubAction(data, get, open);
  return (
    <HubFooter
      price={data.status === 'owned' ? null : hubPrice(data, offers.free)}
      was={hubWas(data)}
      action={{ title, icon, onPress: onOpen, disabled: closed }}
    />
  );
}
