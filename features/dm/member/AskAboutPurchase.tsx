import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { myOrdersFromQuery } from '@/core/queries/orders';
import { Button } from '@/kit/buttons/Button';
import { toHref } from '@/shell/toHref';

/**
 * Where a word costs credits, or none can be written: nobody pays to ask about what they have paid for. While a report
 * about the seller is looked into, the platform's own people help.
 */
export function AskAboutPurchase({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { dm } = useStrings();
  const orders = useQuery(myOrdersFromQuery(communityId)).data;
  const { suspended } = useSuspended(communityId);
  if (!orders?.some(({ paidAt }) => paidAt)) return null;
  return (
    <Button
      small
      variant="quiet"
      title={dm.aboutPurchase}
      onPress={() =>
        router.push(
          toHref(
            suspended
              ? '/help/new?target=platform&category=payment'
              : `/help/new?target=${communityId}&category=order`,
          ),
        )
      }
    />
  );
}
