import type { QueryClient } from '@tanstack/react-query';

import { joinUrl, WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { hideToast, showToast } from '@/kit/dialogs/showToast';

import { openShare } from './openShare';
import { referralCode } from './referralCode';

export const communityLink = (handle: string) => `${WEB_URL.replace(/\/$/, '')}/${handle}`;

/** Whom somebody brings with their own link counts for them. A creator gives that of the community. */
export async function inviteLink(client: QueryClient, { id, handle }: { id: string; handle: string }) {
  const code = await referralCode(client, id);
  return code ? joinUrl(code) : communityLink(handle);
}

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
