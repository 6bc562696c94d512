import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { orderHref } from '../marketHrefs';

export function UnconfirmedNote({ communityId, orderId }: { communityId: string; orderId?: string }) {
  const router = useRouter();
  const { checkout } = useStrings();
  if (!orderId) return null;
  return (
    <Note
      tone="gold"
      kitIcon="clock"
      title={checkout.order.earlier}
      text={checkout.order.earlierLine}
      action={
        <Button
          variant="mini"
          title={checkout.order.look}
          onPress={() => router.push(orderHref(communityId, orderId))}
        />
      }
    />
  );
}
