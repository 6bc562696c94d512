import { View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { lazyPart } from '@/core/boot/lazyPart';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';

const Answers = lazyPart(
  async () => (await import('@/features/consults/cards/IntakeAnswersCard')).IntakeAnswersCard,
);

interface AboutMemberProps {
  booking: CallBooking;
  /** Asks first when something typed would be lost. */
  leave: (go: () => void) => void;
  onClose: () => void;
}

/** What the member told before the call, and a word with them. */
export function AboutMember({ booking, leave, onClose }: AboutMemberProps) {
  const words = useStrings().callsManage.booking;
  const { communityId, intakeAnswerId } = booking;
  const { name, membershipId } = booking.with;
  const message = useMessageMember(communityId);
  const write = (to: string) =>
    message.mutate(to, {
      onSuccess: onClose,
      onError: (error) => showToast(error, { tone: 'failed' }),
    });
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
    </View>
  );
}
