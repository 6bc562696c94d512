import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** Leads to the tools of a community. */
export function OpenManage({ communityId }: { communityId: string }) {
  const { home } = useStrings().shell;
  function open() {
    useCurrentCommunity.getState().set(communityId);
    goToTab(PLACE_HREF.studio);
  }
  return <Button small variant="secondary" title={home.openManage} onPress={open} />;
}
