/*
 * Builds the typed route to an activity's page; the group goes along as a parameter because the
 * path names only community and message.
 */
import type { GroupMessage } from '@/contract/groupMessage';

export const activityHref = (communityId: string, { id, groupId }: Pick<GroupMessage, 'id' | 'groupId'>) =>
  ({
    pathname: '/(app)/community/[id]/activity/[messageId]',
    params: { id: communityId, messageId: id, groupId },
  }) as const;
