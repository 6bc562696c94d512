import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';

import { ManagePage } from '../ManagePage';
import { Today } from './Today';

/** How today goes in one community: what a link to its day opens. */
export function TodayView({ communityId }: { communityId: string }) {
  const { names, hints } = useStrings().creatorMenu;
  const community = useMine(communityId);
  return (
    <ManagePage communityId={communityId} title={names.today} purpose={hints.today}>
      {community ? <Today community={community} columns={1} head={null} /> : null}
    </ManagePage>
  );
}
