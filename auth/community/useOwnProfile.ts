import { type Href, usePathname, useRouter } from 'expo-router';

import { mayIn } from '@/core/communities/mayIn';
import { useCurrent } from '@/core/communities/useCurrent';
import { useAuth } from '@/core/session/useAuth';

/** Whether a page is about the person themself, and the way to their own one. */
export function useOwnProfile() {
  const router = useRouter();
  const from = usePathname();
  const { all } = useCurrent();
  const me = useAuth((auth) => auth.session?.account.id);
  return {
    runs: (communityId?: string | null) =>
      mayIn(
        all.find(({ id }) => id === communityId),
        'creator',
      ),
    isMe: (accountId?: string | null) => Boolean(accountId) && accountId === me,
    openMe: () => router.push({ pathname: '/(app)/(tabs)/me', params: { from } } as Href),
  };
}
