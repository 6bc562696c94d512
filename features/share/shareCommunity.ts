import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { hideToast, showToast } from '@/kit/dialogs/showToast';

import { openShare } from './openShare';

export const communityLink = (handle: string) => `${WEB_URL.replace(/\/$/, '')}/${handle}`;

interface SharedCommunity {
  name: string;
  handle: string;
  creatorName?: string;
  /** In place of the community's own link. */
  url?: string;
}

/** Offers a community's link to other apps. */
export function useShareCommunity() {
  const { shareNL, communityLines } = useStrings();
  return ({ name, handle, creatorName, url = communityLink(handle) }: SharedCommunity) =>
    void openShare({
      card: { handle },
      kind: shareNL.kinds.community,
      title: name,
      message: shareNL.communityMessage(name),
      url,
      ...(creatorName && { sub: creatorName }),
    }).then((outcome) => {
      if (outcome === 'copied') showToast(communityLines.rest.linkCopied, { icon: 'link' });
    }, hideToast);
}
