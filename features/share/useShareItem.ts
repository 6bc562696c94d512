/*
 * Turns a community id into a function that shares one of its items. The community's handle is
 * read first, since the page query and the links are built on it, and the hook gives null until it
 * is there. On the call, the referral code and the creator's name are awaited together, a message
 * is chosen, and the finished request goes to openShare, whose outcome the caller gets.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { realClientOf } from '@/core/paint/gateBook';
import { communityQuery } from '@/core/queries/community';
import type { PictureShareOutcome } from '@/media/sharing/cards/sharePicture';

import { type ItemShareInput, itemShareRequest } from './itemShareRequest';
import { openShare } from './openShare';
import { inTime, referralCode } from './referralCode';

const MINUTE = 60_000;

/** Opens the share window for something of a community; null until its links can be written. */
export function useShareItem(communityId: string | null | undefined) {
  const client = useQueryClient();
  const { shareItem, shareNL } = useStrings();
  const handle = useQuery({
    ...communityQuery(communityId ?? ''),
    staleTime: MINUTE,
    enabled: !!communityId,
  }).data?.handle;
  const page = { ...publicCommunityQuery(handle ?? ''), staleTime: 10 * MINUTE };
  // It only gives the message a name: no page waits for it.
  const known = useQuery({ ...page, enabled: !!handle }, realClientOf(client)).data;
  if (!communityId || !handle) return null;

  return async (share: ItemShareInput): Promise<PictureShareOutcome> => {
    const [ref, community] = await Promise.all([
      referralCode(client, communityId),
      known ?? inTime(client.fetchQuery(page)),
    ]);
    // A message given by the caller wins, even an empty one, for ?? passes over only null and
    // undefined.
    const message = share.message ?? shareItem.message(share.title, community?.creator.displayName);
    return openShare(
      itemShareRequest({ webUrl: WEB_URL, handle, share, message, itemKind: shareNL.kinds.item, ref }),
    );
  };
}
