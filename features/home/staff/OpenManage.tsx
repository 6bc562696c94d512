import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** Leads to the tools of a community, or to what waits there for a moderator. */
export function OpenManage({ communityId }: { communityId: string }) {
  const { home } = useStrings().shell;
  const moderates = useMine(communityId)?.teamRole === 'moderator';
  function open() {
    useCurrentCommunity.getState().set(communityId);
    goToTab(PLACE_HREF[moderates ? 'moderation' : 'studio']);
  }
  return <Button small variant="secondary" title={home.openManage} onPress={open} />;
}
