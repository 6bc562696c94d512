/*
 * Builds the address of one tool's screen inside one group's route.
 */
import { toHref } from '@/shell/toHref';

export const groupToolHref = (
  communityId: string,
  groupId: string,
  tool: 'members' | 'moderation' | 'topics',
) => toHref(`/(app)/community/${communityId}/groups/${groupId}/${tool}`);
