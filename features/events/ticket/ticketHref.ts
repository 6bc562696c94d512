import { toHref } from '@/shell/toHref';

export const ticketHref = (communityId: string, ticketId: string) =>
  toHref(`/community/${communityId}/events/tickets/${ticketId}`);
