/*
 * Shows in one line what a plan offers on cancelling and opens the editor when pressed. It reads
 * the offer by itself, by community and product.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';

import { ManageMoney04Card2 as OfferCard } from './designs/ManageMoney04';
import { offerLine, saveOfferQuery } from './saveOffer';

interface OfferRowProps {
  communityId: string;
  productId: string;
  onPress: () => void;
}

/** What a plan offers those who cancel it, and the way to its editor. */
export function OfferRow({ communityId, productId, onPress }: OfferRowProps) {
  const { manageTab, plans } = useStrings();
  const { data, isLoading } = useQuery(saveOfferQuery(communityId, productId));
  // A no-break space holds the second line open while loading, so that the row does not grow when
  // the words arrive. If loading fails there is no data, and the line is left out.
  const meta = isLoading ? '\u00A0' : data && offerLine(data.saveOffer, manageTab.plans);
  return (
    <OfferCard
      rows1={[
        { text: plans.offerRow, meta, lead: { k: 'tile', icon: 'gift', tone: 'green' }, chevron: true },
      ]}
      onOpen={onPress}
    />
  );
}
