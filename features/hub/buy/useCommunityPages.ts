import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { toHref } from '@/shell/toHref';

/** Opens a page below a community's address. */
export function useCommunityPages(communityId: string) {
  const router = useWarmRouter();
  return (page: string) => router.push(toHref(`/community/${communityId}/${page}`));
}
