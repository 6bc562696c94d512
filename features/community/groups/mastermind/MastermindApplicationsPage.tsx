/*
 * Settles which group's applications are shown and passes that group to MastermindApplications, or
 * shows NoGroup when there is none.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { NoGroup } from '../NoGroup';
import { useGroupPage } from '../useGroupPage';
import { MastermindApplications } from './MastermindApplications';

/** The applications of one group; without one named, of the first that takes any. */
export function MastermindApplicationsPage({
  communityId,
  groupId,
}: {
  communityId: string;
  groupId?: string;
}) {
  const { nicheB } = useStrings();
  const page = useGroupPage(communityId, groupId);
  useKeepTabBar();
  const all = page.groups.data ?? [];
  // A named group that is not found stays undefined and is not swapped for another. Without a
  // name, a group with `mastermind` set wins over one that joins by approval, even if that one
  // stands earlier in the list.
  const group = groupId
    ? page.group
    : (all.find(({ mastermind }) => mastermind) ?? all.find(({ joinMode }) => joinMode === 'approval'));
  if (!group) return <NoGroup page={page} title={nicheB.mastermind.applications} />;
  return (
    <MastermindApplications communityId={communityId} communityName={page.communityName} group={group} />
  );
}
