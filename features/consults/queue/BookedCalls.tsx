import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import type { CallBooking } from '@/contract/bookings';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery } from '@/core/queries/bookings';
import { useMutation } from '@/core/writes/useMutation';
import { copyText } from '@/device/links/clipboard';
import { useIsOwner } from '@/features/payments/owner/useIsOwner';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useJoinCall } from '@/shell/useJoinCall';

import { callWhen } from '../consultTimes';
import { lookUpPhone } from '../phoneConsent';
import { Section } from '../pieces/Section';

/** The calls that are still to come, with the number to phone where the member shares it. */
export function BookedCalls({ communityId }: { communityId: string }) {
  const words = useStrings().convConsult.chat;
  const now = useNow();
  const coming = (useQuery(bookingListQuery(communityId)).data ?? [])
    .filter(({ status, endsAt }) => status === 'confirmed' && Date.parse(endsAt) > now)
    .toSorted((a, b) => byText(a.startsAt, b.startsAt));
  if (coming.length === 0) return null;
  return (
    <Section text={words.calls} count={coming.length}>
      <Card kind="list" divided>
        {coming.map((call) =>
          call.type.mode === 'audio' ? (
            <PhoneCallCard key={call.id} call={call} />
          ) : (
            <VideoCall key={call.id} call={call} />
          ),
        )}
      </Card>
    </Section>
  );
}

const photoOf = ({ with: member }: CallBooking) => (
  <PersonPhoto name={member.name} uri={publicAssetUrl(member.avatarKey)} size={44} />
);

function VideoCall({ call }: { call: CallBooking }) {
  const words = useStrings().convConsult.chat;
  const { meetingUrl } = call;
  const join = useJoinCall(call.communityId);
  return (
    <Row
      wrap
      leading={photoOf(call)}
      title={call.with.name}
      meta={`${call.type.title} · ${callWhen(call.startsAt)}`}
      right={
        meetingUrl ? (
          <Button variant="mini" kitIcon="video" title={words.join} onPress={() => void join(call)} />
        ) : undefined
      }
    />
  );
}

/** The number is the creator's alone. The member may stop sharing their number at any time: it is asked for anew, and never kept. */
function PhoneCallCard({ call }: { call: CallBooking }) {
  const words = useStrings().convConsult.chat;
  const {
    mutate: lookUp,
    data: phone,
    isSuccess,
    isError,
  } = useMutation({
    mutationFn: (subjectId: string) => lookUpPhone(call.communityId, { subjectType: 'booking', subjectId }),
    gcTime: 0,
  });
  const isOwner = useIsOwner(call.communityId);
  useEffect(() => {
    if (isOwner) lookUp(call.id);
  }, [isOwner, lookUp, call.id]);
  async function copy(number: string) {
    if (await copyText(number)) showToast(words.copied, { icon: 'check' });
  }
  const line = phone ?? (isError ? words.phoneFailed : isSuccess ? words.phoneHidden : '…');
  return (
    <Row
      wrap
      leading={photoOf(call)}
      title={call.with.name}
      meta={`${call.type.title} · ${callWhen(call.startsAt)}${isOwner ? `\n${line}` : ''}`}
      right={
        phone ? (
          <Button variant="mini" kitIcon="copy" title={words.copy} onPress={() => void copy(phone)} />
        ) : undefined
      }
    />
  );
}
