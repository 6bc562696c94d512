import { useQuery } from '@tanstack/react-query';

import { creditsQuery, profileQuery } from '@/core/queries/me';
import { ordersCountQuery } from '@/core/queries/orders';
import { useAuth } from '@/core/session/useAuth';
import { pageUrlOf } from '@/shell/menu/linkPage';

/** Who is signed in, with the figures of the card. */
export function useMeData() {
  const account = useAuth((auth) => auth.session?.account);
  const enabled = account !== undefined;
  const credits = useQuery({ ...creditsQuery(), enabled }).data?.balance;
  const orders = useQuery({ ...ordersCountQuery(), enabled }).data;
  return { account, credits, orders };
}

/** My page as others see it, with its address. */
export function useMyPage() {
  const enabled = useAuth((auth) => auth.status === 'signedIn');
  const profile = useQuery({ ...profileQuery(), enabled }).data;
  return { profile, url: pageUrlOf(profile?.handle) };
}
