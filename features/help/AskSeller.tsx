import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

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

/** Asks the seller about something that was paid for. Only beside its order can they give the money back. */
export function AskSeller({ communityId, productId, title, paidAt }: AskSellerProps) {
  const router = useRouter();
  const { getHelp } = useStrings().events.ticket;
  const order = useQuery(myOrdersFromQuery(communityId)).data?.find(
    (each) =>
      each.paidAt &&
      (!paidAt || each.paidAt === paidAt) &&
      each.items.some((item) => item.productId === productId),
  );
  const about = { category: 'order', subject: title, ...(order && { orderId: order.id }) } as const;
  return (
    <Button
      variant="ghost"
      title={getHelp}
      onPress={() => router.push(newRequestHref({ target: communityId, ...about }))}
    />
  );
}
