import { firstName } from '@/core/format/firstName';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** The people of a community as its classes and tasks name them, in its colours. */
export function useBatchPeople(communityId: string) {
  const { data: community } = useCommunity(communityId);
  useCommunityTheme(community);
  const mine = useMine(communityId);
  const creatorName = mine?.creatorName ?? community?.creatorName ?? '';
  return {
    community,
    name: community?.name ?? '',
    creatorName,
    creatorFirst: firstName(creatorName),
    creatorPhoto: publicAssetUrl(community?.creatorAvatarKey) ?? null,
  };
}
