/*
 * Works out during render whether an alert can be shared, and returns either a function for the
 * press or undefined. The text comes from the deal or the market note, the link from the slug and
 * the community's handle. The referral code is awaited at the press, so drawing an alert never
 * waits for it.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { itemShareUrl } from '@/auth/links/itemShareUrl';
import type { AlertPost } from '@/contract/alertPosts';
import { WEB_URL } from '@/core/api/webUrl';
import { useCommunity } from '@/core/communities/useCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { postShareSlug } from '@/features/share/postShareSlug';
import { referralCode } from '@/features/share/referralCode';
import { communityLink } from '@/features/share/shareCommunity';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

/**
 * Shares a job's public page, or what a deal or a market note says with the community's page beside it. Left out
 * when there is nothing that others may open or read.
 */
export function useAlertShare(communityId: string, alert: AlertPost) {
  const client = useQueryClient();
  const words = useStrings().alertPosts;
  const community = useCommunity(communityId).data;
  const groups = useQuery(groupsQuery(communityId)).data;
  const { kind, messageId, groupId, publishedAt, expiresAt = null, deal, marketNote } = alert;
  // The alert is described as an approved post by staff with no parent and no archive date: those
  // four values are fixed here, not read from the alert.
  const slug = postShareSlug(
    {
      kind,
      publishedAt,
      expiresAt,
      parentId: null,
      archiveAt: null,
      moderationStatus: 'approved',
      author: { isStaff: true },
    },
    groups?.find(({ id }) => id === groupId),
    community,
  );
  // Null for an unlisted community, and also until the community's data is there.
  const handle = community?.listedInSearch ? community.handle : null;
  const message = deal
    ? words.shareDeal(deal.product, rupees(deal.pricePaise))
    : marketNote
      ? words.shareNote(marketNote.instrument)
      : '';
  // A deal or a note can go out as text alone. Anything else has an empty message, so it needs
  // both slug and handle.
  if (!message && !(slug && handle)) return undefined;
  return async () => {
    const at = { webUrl: WEB_URL, id: messageId };
    // Without a slug the link falls back to the community's page. Without a handle it is null, and
    // the spread below then adds no url key at all.
    const url =
      handle && slug
        ? itemShareUrl({ ...at, handle, slug, ref: await referralCode(client, communityId) })
        : handle && communityLink(handle);
    await shareOrCopy({ message, ...(url && { url }) });
  };
}
