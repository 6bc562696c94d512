import { toHref } from '@/shell/toHref';

export const threadHref = (communityId: string, threadId: string) =>
  toHref(`/(app)/community/${communityId}/inbox/${threadId}`);

export const draftsHref = (communityId: string) => toHref(`/(app)/community/${communityId}/inbox/drafts`);

export const memberHref = (communityId: string, membershipId: string) =>
  toHref(`/(app)/community/${communityId}/members?membershipId=${membershipId}`);
