import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';

import { ManagePage } from '../ManagePage';
import { Today } from './Today';

/** How today goes in one community: what a link to its day opens. */
export function TodayView({ communityId }: { communityId: string }) {
  const { creatorMenu, manageTab } = useStrings();
  const community = useMine(communityId);
  return (
    <ManagePage communityId={communityId} title={manageTab.tool.today} purpose={creatorMenu.hints.today}>
      {community ? <Today community={community} columns={1} head={null} /> : null}
    </ManagePage>
  );
}
