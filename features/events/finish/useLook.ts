import { useCommunity } from '@/core/communities/useCommunity';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** How a community looks on its events' pages; empty until it has been read. */
export function useLook(communityId: string) {
  const community = useCommunity(communityId).data;
  return {
    name: community?.name ?? '',
    host: community?.creatorName ?? '',
    logo: publicAssetUrl(community?.avatarKey) ?? null,
    cover: publicAssetUrl(community?.coverKey) ?? null,
    photo: publicAssetUrl(community?.creatorAvatarKey) ?? null,
    niche: community?.niche ?? null,
  };
}

export type Look = ReturnType<typeof useLook>;
