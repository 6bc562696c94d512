import { useQuery, useQueryClient } from '@tanstack/react-query';

import { joinsFrom } from '@/contract/agreed/joinsFrom';
import type { CallBooking } from '@/contract/bookings';
import { dotted } from '@/core/format/dotted';
import { firstWords } from '@/core/format/firstWords';
import { indiaClock } from '@/core/format/indiaClock';
import { inIndia } from '@/core/format/inIndia';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { bookingTypesQuery } from '@/core/queries/bookings';
import { useMutation } from '@/core/writes/useMutation';
import { phoneConsentQuery } from '@/features/consults/phoneConsent';
import { PhoneShareNote } from '@/features/consults/PhoneShareNote';
import { callApp } from '@/features/courses/liveCall';
import { dayWords, whenWords } from '@/features/events/calls/callWords';
import { PhoneCallSteps } from '@/features/events/calls/PhoneCallSteps';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { RichDetails } from '@/kit/richText/RichDetails';
import type { StepItem } from '@/kit/rows/StepLine';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useJoinCall } from '@/shell/useJoinCall';

import { cancelBooking, readBookingsAgain, showMyBooking } from '../bookingCalls';
import { isLive, isPhoneCall } from '../bookingRules';
import {
  BuyOne04Card as CallCard,
  BuyOne04Note as CancelNote,
  BuyOne04Section1 as WhatHappens,
} from '../designs/BuyOne04';
import { addCallToCalendar } from './addCallToCalendar';

/** A call of mine that is paid and not over. */
export function ComingCall({ booking, now }: { booking: CallBooking; now: number }) {
  const strings = useStrings();
  const { calls, community, convEvents } = strings;
  const { booked } = calls;
  const client = useQueryClient();
  const join = useJoinCall();
  const { id, communityId, type, startsAt, pricePaise, refundedPaise = 0, paidAt, meetingUrl } = booking;
  const name = firstWords(booking.with.name) || booking.with.name;
  const byPhone = isPhoneCall(booking);
  const subject = { subjectType: 'booking', subjectId: id } as const;
  const consent = useQuery({ ...phoneConsentQuery(communityId, subject), enabled: byPhone }).data;
  // What to have at hand was read before booking, and is needed on the day.
  const types = useQuery(bookingTypesQuery(communityId)).data?.types;
  const details = types?.find((each) => each.id === type.id)?.details;
  const hasBegun = Date.parse(startsAt) <= now;
  const app = callApp(meetingUrl);
  const isEarly = !!meetingUrl && !isLive(booking, now);

  const cancel = useMutation({
    mutationFn: cancelBooking,
    onSuccess: (cancelled) => showMyBooking(client, cancelled),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => readBookingsAgain(client, communityId),
  });
  const askToCancel = () =>
    confirmAction({
      title: booked.cancelAsk,
      message: pricePaise > 0 ? booked.cancelPaid(rupees(pricePaise - refundedPaise)) : booked.cancelFree,
      confirmLabel: convEvents.buyOne04.actionCancelCall,
      cancelLabel: booked.keep,
      onConfirm: () => cancel.mutate({ booking }),
    });

  const linkStep: StepItem = { state: 'now', title: booked.linkComes(name), meta: booked.linkComesMeta };
  const steps: StepItem[] = [
    {
      state: 'done',
      title: pricePaise > 0 ? community.one.paid(rupees(pricePaise)) : booked.free,
      meta: dotted(paidAt && dayWords(paidAt), refundedWords(refundedPaise, strings)),
    },
    ...(meetingUrl ? [] : [linkStep]),
    {
      state: meetingUrl ? 'now' : 'next',
      title: booked.call(name),
      meta: whenWords(startsAt, strings),
    },
  ];
  return (
    <Stack>
      <CallCard
        imageCareerCreator={publicAssetUrl(booking.with.avatarKey)}
        h={type.title}
        m={community.one.callWith(name, whenWords(startsAt, strings))}
        byPhone={byPhone}
        onJoinOnGoogleMeet={() => join(booking)}
        onAddToCalendar={() => addCallToCalendar(booking)}
        onCancelCall={askToCancel}
        buttons={{
          onJoinOnGoogleMeet: {
            title: isEarly
              ? booked.joinFrom(inIndia(indiaClock(joinsFrom(booking)), strings))
              : app
                ? booked.joinOn(app)
                : booked.join,
            disabled: isEarly,
            whyNot: !meetingUrl && booked.noLink,
          },
          onCancelCall: { loading: cancel.isPending, disabled: hasBegun },
        }}
      />
      {details ? (
        <Card>
          <RichDetails source={details} />
        </Card>
      ) : null}
      {byPhone ? <PhoneShareNote communityId={communityId} {...subject} /> : null}
      {byPhone ? null : <WhatHappens steps={steps} />}
      {/* Without the number nobody phones. */}
      {byPhone && consent !== null ? <PhoneCallSteps booking={booking} /> : null}
      {pricePaise > 0 && !hasBegun ? <CancelNote /> : null}
    </Stack>
  );
}
