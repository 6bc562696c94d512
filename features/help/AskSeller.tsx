import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { myOrdersFromQuery } from '@/core/queries/orders';
import { Button } from '@/kit/buttons/Button';

import { newRequestHref } from './helpWays';

interface AskSellerProps {
  communityId: string;
  productId: string;
  title: string;
  /** Where the same is bought more than once: which of them it is. */
  paidAt?: string | null;
}

/**
 * Asks the seller about something that was paid for. Only beside its order can they give the money back. While a report
 * about them is looked into, the platform's own people help.
 */
export function AskSeller({ communityId, productId, title, paidAt }: AskSellerProps) {
  const router = useRouter();
  const { getHelp } = useStrings().events.ticket;
  const { suspended } = useSuspended(communityId);
  const order = useQuery(myOrdersFromQuery(communityId)).data?.find(
    (each) =>
      each.paidAt &&
      (!paidAt || each.paidAt === paidAt) &&
      each.items.some((item) => item.productId === productId),
  );
  const ask = suspended
    ? newRequestHref({ target: 'platform', category: 'payment', subject: title })
    : newRequestHref({
        target: communityId,
        category: 'order',
        subject: title,
        ...(order && { orderId: order.id }),
      });
  return <Button variant="ghost" title={getHelp} onPress={() => router.push(ask)} />;
}
