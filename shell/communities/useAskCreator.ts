import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';

/** How an empty place lets a member write to the creator. Without a name, and for who has left, there is no button. */
export function useAskCreator(communityId: string, creatorName?: string | null) {
  const router = useWarmRouter();
  const { hub } = useStrings();
  const community = useMine(communityId);
  const name = creatorName ?? community?.creatorName ?? community?.name ?? '';
  return {
    name,
    label: community && name ? hub.askCreator(name) : null,
    onPress: () => router.push({ pathname: '/(app)/community/[id]/dm', params: { id: communityId } }),
  };
}
