/*
 * Offers a group through shareOrCopy and confirms it with a toast only when the link was copied.
 */
import { useStrings } from '@/core/locale/useStrings';
import { RoundIconButton } from '@/kit/buttons/RoundIconButton';
import { hideToast, showToast } from '@/kit/dialogs/showToast';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

export interface GroupShare {
  message: string;
  /**
   * Left out by GroupJoin while the community is not loaded.
   */
  url?: string;
}

export function ShareGroupButton({ share }: { share: GroupShare }) {
  const { about, community } = useStrings();
  // A rejected share runs hideToast, so it ends without a message of its own.
  const offer = () =>
    void shareOrCopy(share).then((outcome) => {
      if (outcome === 'copied') showToast(community.rest.linkCopied, { icon: 'link' });
    }, hideToast);
  return <RoundIconButton icon="shareArrow" label={about.share} onPress={offer} />;
}
