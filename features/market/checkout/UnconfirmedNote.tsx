import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { Button } from '@/kit/buttons/Button';

import { orderHref } from '../marketHrefs';

export function UnconfirmedNote({ communityId, orderId }: { communityId: string; orderId?: string }) {
  const router = useRouter();
  const texts = useStrings().checkout.order;
  if (!orderId) return null;
  const look = () => router.push(orderHref(communityId, orderId));
  return (
    <CheckingNote
      text={texts.earlierLine}
      action={<Button variant="mini" title={texts.look} onPress={look} />}
    />
  );
}
