import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { myOrdersFromQuery } from '@/core/queries/orders';
import { Button } from '@/kit/buttons/Button';
import { toHref } from '@/shell/toHref';

/** Where a word costs credits, or none can be written: nobody pays to ask about what they have paid for. */
export function AskAboutPurchase({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { dm } = useStrings();
  const orders = useQuery(myOrdersFromQuery(communityId)).data;
  if (!orders?.some(({ paidAt }) => paidAt)) return null;
  return (
    <Button
      small
      variant="quiet"
      title={dm.aboutPurchase}
      onPress={() => router.push(toHref(`/help/new?target=${communityId}&category=order`))}
    />
  );
}
