import { useCurrent } from '@/core/communities/useCurrent';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

/** The community that a tool of the whole app is opened from: one that the person runs. The page takes its colours. */
export function useRunning(communityId?: string) {
  const { all, current } = useCurrent();
  const running = all.filter(({ role }) => role === 'creator');
  const picked =
    running.find(({ id }) => id === communityId) ??
    running.find(({ id }) => id === current?.id) ??
    running[0] ??
    null;
  useCommunityTheme(picked);
  return picked;
}
