import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import type { EarlierPayment } from '@/features/payments/open/useOpenPayment';
import { Button } from '@/kit/buttons/Button';

import { orderHref } from '../marketHrefs';

interface UnconfirmedNoteProps {
  communityId: string;
  payment: { earlier: EarlierPayment; earlierId?: string };
}

export function UnconfirmedNote({ communityId, payment: { earlier, earlierId } }: UnconfirmedNoteProps) {
  const router = useRouter();
  const texts = useStrings().checkout.order;
  if (!earlier || !earlierId) return null;
  const look = () => router.push(orderHref(communityId, earlierId));
  return (
    <CheckingNote
      earlier={earlier}
      text={earlier === 'awaited' ? texts.earlierLine : undefined}
      action={<Button variant="mini" title={texts.look} onPress={look} />}
    />
  );
}
