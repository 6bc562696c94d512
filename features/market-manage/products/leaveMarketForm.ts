import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

export const leaveMarketForm = (router: Parameters<typeof goBack>[0], communityId: string) =>
  goBack(router, toHref(`/community/${communityId}/market/manage`));
