import { useQuery } from '@tanstack/react-query';

import { communityQuery } from '@/core/queries/community';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export function useCommunityFace(communityId: string) {
  const { data } = useQuery(communityQuery(communityId));
  return { creatorPhoto: publicAssetUrl(data?.creatorAvatarKey), cover: publicAssetUrl(data?.coverKey) };
}
