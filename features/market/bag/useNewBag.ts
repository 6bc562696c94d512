import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';

import { useCommunityLookup } from '../orders/useCommunityLookup';
import { useBag } from './useBag';

/** A bag holds things of one community: before it is emptied for another one's, its owner is asked. */
export function useNewBag(communityId: string) {
  const { common, modMarket } = useStrings();
  const communityOf = useCommunityLookup();
  return (go: () => void) => {
    const other = useBag.getState().lines.find((line) => line.communityId !== communityId);
    if (!other) return go();
    const texts = modMarket.product;
    showDialog({
      title: texts.otherBag,
      message: texts.otherBagBody(communityOf(other.communityId)?.name),
      buttons: [
        { label: texts.newBag, onPress: go },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
  };
}
