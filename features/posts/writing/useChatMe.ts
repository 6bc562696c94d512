import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useAuth } from '@/core/session/useAuth';

/** Who I am in a community's chats. */
export function useChatMe(communityId: string) {
  const displayName = useAuth(({ session }) => session?.account.displayName ?? null);
  const mine = useMine(communityId);
  return {
    membershipId: mine?.membershipId ?? null,
    alias: mine?.alias ?? '',
    displayName,
    isStaff: mayIn(mine, 'team'),
    staffRole: mine?.teamRole ?? null,
    communityName: mine?.name ?? '',
  };
}

export type ChatMe = ReturnType<typeof useChatMe>;
