import { useQuery } from '@tanstack/react-query';

import { communityQuery } from '@/core/queries/community';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** The photo of the person who runs a community. */
export function useCreatorPhoto(communityId: string | null | undefined) {
  const { data } = useQuery({ ...communityQuery(communityId ?? ''), enabled: Boolean(communityId) });
  return publicAssetUrl(data?.creatorAvatarKey);
}
