import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** Whom a member writes to. My own list knows the names before the community is read. */
export function useCreator(communityId: string) {
  const { dm } = useStrings();
  const { data: community } = useCommunity(communityId);
  const known = useMine(communityId) ?? community;
  const name = known?.creatorName || known?.name || dm.title;
  return {
    name,
    first: firstName(name),
    photo: publicAssetUrl(community?.creatorAvatarKey),
    communityName: known?.name ?? '',
    theme: known?.theme,
  };
}
