/*
 * Draws the photo of a community's creator beside the given name; the photo's key is undefined
 * until the community has loaded.
 */
import { useCommunity } from '@/core/communities/useCommunity';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export function CallPhoto({ communityId, name }: { communityId: string; name: string }) {
  const key = useCommunity(communityId).data?.creatorAvatarKey;
  return <CreatorAvatar name={name} uri={publicAssetUrl(key)} size={46} />;
}
