/*
 * Builds the route to a recipe's page from its community, message and group ids.
 */
import type { GroupMessage } from '@/contract/groupMessage';

export const recipeHref = (communityId: string, { id, groupId }: Pick<GroupMessage, 'id' | 'groupId'>) =>
  ({
    pathname: '/(app)/community/[id]/recipe/[messageId]',
    params: { id: communityId, messageId: id, groupId },
  }) as const;
