import { toHref } from '@/shell/toHref';

/** Which request a page of its creator is about. */
export interface StepRoute {
  communityId: string;
  requestId: string;
}

export const requestHref = ({ communityId, requestId }: StepRoute) =>
  toHref(`/(app)/community/${communityId}/work/${requestId}`);
