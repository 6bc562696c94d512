/*
 * Renders the creator's kit for brands, and nothing at all while the kit is loading or has failed.
 */
import { useQuery } from '@tanstack/react-query';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { workWithMeQuery } from '@/core/queries/studio';

import { WorkKitSections } from '../media-kit/WorkKitSections';

/** What the creator tells brands, once it is there. */
export function PageKit({ communityId }: { communityId: string }) {
  const community = useQuery(publicCommunityQuery(communityId)).data;
  const kit = useQuery(workWithMeQuery(communityId)).data;
  if (!kit) return null;
  // The count is passed on only if the kit wants it shown, the community has loaded and its count
  // isn't hidden; otherwise the sections get undefined.
  const isCounted = kit.showMembers && community && !community.memberCountHidden;
  return <WorkKitSections kit={kit} members={isCounted ? community.memberCount : undefined} />;
}
