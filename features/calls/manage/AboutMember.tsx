import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { lazyPart } from '@/core/boot/lazyPart';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useMayOpen } from '@/shell/paths/mayOpen';
import { toHref } from '@/shell/toHref';

const Answers = lazyPart(
  async () => (await import('@/features/consults/cards/IntakeAnswersCard')).IntakeAnswersCard,
);

interface AboutMemberProps {
  booking: CallBooking;
  isOver: boolean;
  /** Asks first when something typed would be lost. */
  leave: (go: () => void) => void;
  onClose: () => void;
}

/** What the member told before the call, a word with them, and their money back when it went wrong. */
export function AboutMember({ booking, isOver, leave, onClose }: AboutMemberProps) {
  const words = useStrings().callsManage.booking;
  const router = useRouter();
  const { communityId, intakeAnswerId, paidAt, pricePaise, status } = booking;
  const { name, membershipId } = booking.with;
  const message = useMessageMember(communityId);
  const orders = `/community/${communityId}/orders`;
  const mayRefund = useMayOpen(communityId)(orders);
  const isPaid = Boolean(paidAt) && pricePaise > 0 && status !== 'cancelled';
  const write = (to: string) =>
    message.mutate(to, {
      onSuccess: onClose,
      onError: (error) => showToast(error, { tone: 'failed' }),
    });
  function refund() {
    onClose();
    router.push(toHref(orders));
  }
  return (
    <View style={{ gap: 12, paddingTop: 12 }}>
      {intakeAnswerId ? (
        <View style={{ minHeight: 120 }}>
          <SectionLabel first text={words.told} />
          <Answers communityId={communityId} answerId={intakeAnswerId} />
        </View>
      ) : null}
      {membershipId ? (
        <Button
          variant="secondary"
          title={words.write(firstName(name))}
          loading={message.isPending}
          onPress={() => leave(() => write(membershipId))}
        />
      ) : null}
      {isOver && isPaid && mayRefund ? (
        <Button variant="secondary" title={words.giveBack} onPress={() => leave(refund)} />
      ) : null}
    </View>
  );
}
