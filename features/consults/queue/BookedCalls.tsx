/*
 * Lists a community's confirmed calls that are not over yet, soonest first, and draws nothing when
 * there are none. Audio calls get a card that looks up the member's phone number for the owner;
 * other calls get a button to join. The number is fetched for each card on its own and kept apart
 * from the cached bookings.
 */
import { useQuery } from '@tanstack/react-query';

import type { CallBooking } from '@/contract/bookings';
import { useUnkept } from '@/core/cache/useUnkept';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery } from '@/core/queries/bookings';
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
  // Goes by the end and not the start, so a call that is under way keeps its row and its button.
  // Each new value of the clock filters again, which lets finished calls drop out without a new
  // read.
  const coming = (useQuery(bookingListQuery(communityId)).data ?? [])
    .filter(({ status, endsAt }) => status === 'confirmed' && Date.parse(endsAt) > now)
    .toSorted((a, b) => byText(a.startsAt, b.startsAt));
  // Loading and failed reads end up here too, as missing data counts as an empty list.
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

/**
 * The field has to be renamed because `with` is a reserved word and cannot name a variable.
 */
const photoOf = ({ with: member }: CallBooking) => (
  <PersonPhoto name={member.name} uri={publicAssetUrl(member.avatarKey)} size={44} />
);

/**
 * The button depends on the meeting's address being there; before that, the row shows just who and
 * when.
 */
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

/** The number is the creator's alone. */
function PhoneCallCard({ call }: { call: CallBooking }) {
  const words = useStrings().convConsult.chat;
  const isOwner = useIsOwner(call.communityId);
  // The lookup is tied to this booking by its id, both in the name it goes by and in the subject
  // sent. Whether the viewer is the owner is handed over as well, and the line with the number is
  // drawn on that same condition.
  const {
    data: phone,
    isSuccess,
    isError,
  } = useUnkept(
    `call ${call.id}`,
    () => lookUpPhone(call.communityId, { subjectType: 'booking', subjectId: call.id }),
    isOwner,
  );
  // The toast waits for the outcome, so it does not claim a copy that failed.
  async function copy(number: string) {
    if (await copyText(number)) showToast(words.copied, { icon: 'check' });
  }
  // The order matters: a number wins, then a failure, then a finished lookup that found no number,
  // which means the member does not share it. The dots remain for a lookup still under way.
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
