/*
 * Shows a single booking, found by its id in the list of my bookings, and picks the view by its
 * state. A coming call gets its own header, card and intake prompt; any other goes to `OtherCall`,
 * which splits into held for payment, cancelled and over. Paying or booking again from there uses
 * the same booking hook as the first purchase, and its result reaches this page through the shared
 * bookings query.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import type { CallBooking } from '@/contract/bookings';
import { useTimely } from '@/core/clock/useTimely';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Together } from '@/core/paint/Together';
import { myBookingsQuery } from '@/core/queries/bookings';
import { PhoneShareNote } from '@/features/consults/PhoneShareNote';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { BookingCancelledPage } from '@/features/events/calls/BookingCancelledPage';
import { BookingHoldPage } from '@/features/events/calls/BookingHoldPage';
import { CallStateCard } from '@/features/events/calls/CallStateCard';
import { AskSeller } from '@/features/help/AskSeller';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { IntakePrompt } from '@/features/intake/IntakePrompt';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { useAskCreator } from '@/shell/communities/useAskCreator';
import { LoadFailed } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';
import { useJoinCall } from '@/shell/useJoinCall';
import { usePaneBack } from '@/shell/usePaneBack';

import { useBookCall } from '../book/useBookCall';
import { isComing, isPhoneCall, mayRunOn, mayStillBeHeld } from '../bookingRules';
import { bookingPath, bookPath } from '../callHrefs';
import { BuyOne04Header as CallHeader } from '../designs/BuyOne04';
import { ComingCall } from './ComingCall';

/** One booking of mine, however it stands. */
export function BookingPage({ communityId, bookingId }: { communityId: string; bookingId: string }) {
  const { booked, mine } = useStrings().calls;
  const router = useRouter();
  const back = usePaneBack();
  // One `now` serves all the time tests that the page itself makes, so they can't contradict each
  // other within a render.
  const now = useNow();
  const community = useCommunity(communityId).data;
  const ask = useAskCreator(communityId);
  const query = useQuery(myBookingsQuery());
  const booking = query.data?.find(({ id }) => id === bookingId);
  const header = <SubTop title={booked.title} subtitle={community?.name} onBack={back} />;
  // Even a list of a moment ago may be older than this booking: only a new one can say that it is not there.
  const isUnsure = !booking && !query.isFetchedAfterMount;
  const { refetch } = query;
  useEffect(() => {
    // With `cancelRefetch: false` a read that is already running is joined and not started over.
    // Once a read has finished after mounting, failed or not, `isUnsure` is false and the effect
    // rests.
    if (isUnsure) void refetch({ cancelRefetch: false });
  }, [isUnsure, refetch]);

  // While a read is under way the data is withheld from the list state, so an old list without
  // this booking is not taken for proof that it is missing.
  if (!booking)
    return (
      <CoursePageFrame header={header}>
        <ListState
          query={isUnsure || query.isFetching ? { ...query, data: undefined } : query}
          empty={<LoadFailed missing />}
        />
      </CoursePageFrame>
    );
  // This decides header, body and whether the answers can still be changed, so the parts of the
  // page switch together.
  const coming = isComing(booking, now);
  const { status, startsAt, pricePaise, type } = booking;
  const isHeld = status === 'confirmed' || status === 'completed';
  // Needs a paid call whose start has been reached: for a start at 10:00 it holds from 10:00 on.
  // Free, pending and cancelled calls never qualify.
  const mayAskWhy = isHeld && pricePaise > 0 && Date.parse(startsAt) <= now;
  // Whoever is late, or waits for the other one, says so.
  const mayWrite = mayStillBeHeld(booking, now) && ask.label;
  // The prompt and the answers get the same owner, this booking's type, so both speak of the same
  // questions.
  const asked = [{ ownerType: 'booking_type', ownerId: booking.type.id }] as const;
  return (
    <CoursePageFrame header={coming ? <CallHeader subPart={community?.name} onBack={back} /> : header}>
      <Together due skeleton={<SkeletonDetail cover={false} />}>
        <Stack>
          {coming ? <ComingCall booking={booking} now={now} /> : <OtherCall booking={booking} />}
          {coming ? <IntakePrompt communityId={communityId} owners={asked} orderId={booking.id} /> : null}
          <ChangeAnswers communityId={communityId} owners={asked} orderId={booking.id} closed={!coming} />
          {mayWrite ? <Button variant="ghost" title={mayWrite} onPress={ask.onPress} /> : null}
          {mayAskWhy ? (
            <AskSeller
              communityId={communityId}
              productId={type.id}
              title={type.title}
              paidAt={booking.paidAt}
            />
          ) : null}
          {mayWrite || mayAskWhy ? null : (
            <Button variant="ghost" title={mine.title} onPress={() => router.navigate(toHref('/calls'))} />
          )}
        </Stack>
      </Together>
    </CoursePageFrame>
  );
}

/**
 * Draws a booking that is not coming. Pending and cancelled return early, so the last block is for
 * calls that were held or whose time is over.
 */
function OtherCall({ booking }: { booking: CallBooking }) {
  const strings = useStrings();
  const { booked } = strings.calls;
  const router = useRouter();
  const { id, communityId, type, startsAt, status, paidAt, pricePaise } = booking;
  // Whoever is out of the community keeps the call, and books no other one.
  const isIn = useMine(communityId) !== undefined;
  // A call that did not take place is booked again on the same terms.
  const couponCode = status === 'cancelled' || status === 'pending' ? booking.couponCode : undefined;
  // With a time the booking page opens on that start; without one it is left to choose. The coupon
  // goes along only for a pending or cancelled booking.
  const bookAgain = (at?: string) => router.push(toHref(bookPath(communityId, type.id, at, couponCode)));
  // Paying this hold gives back the same id, and the page stays, as the updated list changes what
  // it shows. A different id means a new booking was made, and `replace` puts its page in the
  // place of this one, so going back does not lead to the old hold.
  const call = useBookCall(communityId, type.id, {
    // A hold that ran out a moment ago is booked anew.
    onBooked: (paid) => paid.id !== id && router.replace(toHref(bookingPath(communityId, paid.id))),
    onFailed: (error) => showToast(error, { tone: 'failed' }),
  });
  const join = useJoinCall();
  const runsOn = useTimely((now) => mayRunOn(booking, now));
  const mayBePhoned = useTimely((now) => isPhoneCall(booking) && mayStillBeHeld(booking, now));
  // The hook keeps no order when this page opens, so the first press asks the server for one with
  // the same type and start. The sum shown is the booking's own price, not the present price of
  // the type.
  const pay = () => call.book({ typeId: type.id, startsAt, payWith: 'razorpay' }, pricePaise);
  // An earlier payment that is still awaited is announced above the hold, so that nobody pays
  // twice unaware.
  if (status === 'pending')
    return (
      <Stack>
        {call.earlier === 'awaited' ? <CheckingNote /> : null}
        <BookingHoldPage booking={booking} paying={call.busy} onPay={pay} onPickAgain={bookAgain} />
      </Stack>
    );
  // The refund note needs both a payment time and a price above zero; a hold that lapsed unpaid,
  // or a free call, gets none. Someone outside the community sees the state card without a way to
  // book again.
  if (status === 'cancelled')
    return (
      <Stack>
        {paidAt && pricePaise > 0 ? (
          <Note tone="mint" kitIcon="arrowin" text={booked.refunded(rupees(pricePaise))} />
        ) : null}
        {isIn ? (
          <BookingCancelledPage booking={booking} onBookAgain={bookAgain} />
        ) : (
          <CallStateCard booking={booking} title={strings.community.one.cancelled.title} />
        )}
      </Stack>
    );
  // While the call may still run on, going back in is the main button and booking again steps down
  // to secondary; afterwards booking again becomes the main one.
  return (
    <Stack>
      <CallStateCard booking={booking} title={booked.over} />
      {mayBePhoned ? <PhoneShareNote communityId={communityId} subjectType="booking" subjectId={id} /> : null}
      {runsOn ? <Button kitIcon="video" title={booked.backIn} onPress={() => join(booking)} /> : null}
      {isIn ? (
        <Button variant={runsOn ? 'secondary' : 'primary'} title={booked.again} onPress={() => bookAgain()} />
      ) : null}
    </Stack>
  );
}
