import { type Href, usePathname, useRouter } from 'expo-router';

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
      all.some(({ id, role }) => id === communityId && role === 'creator'),
    isMe: (accountId?: string | null) => Boolean(accountId) && accountId === me,
    openMe: () => router.push({ pathname: '/(app)/(tabs)/me', params: { from } } as Href),
  };
}
