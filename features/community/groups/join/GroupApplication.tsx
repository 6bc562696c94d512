/*
 * Feeds ApplicationStatus from the group's page data and supplies its navigation. A mastermind is
 * applied for at applyHref, any other group, or one not loaded yet, on the join page. Opening
 * replaces this screen, so going back skips it.
 */
import { useRouter } from 'expo-router';

import { applyHref, groupHref, groupPageHref } from '../groupHref';
import { useGroupPage } from '../useGroupPage';
import { ApplicationStatus } from './ApplicationStatus';

export function GroupApplication({ communityId, groupId }: { communityId: string; groupId: string }) {
  const router = useRouter();
  const { group, communityName, creatorName } = useGroupPage(communityId, groupId);
  return (
    <ApplicationStatus
      {...{ communityId, groupId, communityName, creatorName }}
      groupName={group?.name ?? ''}
      onApply={() =>
        router.push(
          group?.mastermind ? applyHref(communityId, groupId) : groupPageHref(communityId, groupId, 'join'),
        )
      }
      onOpenGroup={() => router.replace(groupHref(communityId, groupId))}
    />
  );
}
