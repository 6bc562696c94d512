/*
 * Leads from a chosen start to a booked call by moving one `step` value that the dialogs, sheets
 * and pages read. `next` reads slots, price and wallet anew, then asks about short notice if
 * needed; `keepTime` asks for the phone number where the type wants one; `toPayStep` runs the
 * intake questions and opens the right way to pay; `book` hands the wish to the booking hook.
 * Success, failure and going back all return to 'choosing'.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { usePhoneGate } from '@/auth/phone/usePhoneGate';
import type { BookingType, CallWish } from '@/contract/bookings';
import { ApiError } from '@/core/api/ApiError';
import { platformTime } from '@/core/clock/platformTime';
import { istDayKey } from '@/core/format/dayKeys';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { bookingTypesQuery, myBookingsQuery } from '@/core/queries/bookings';
import { creditsQuery } from '@/core/queries/me';
import { giveConsent, readConsentAgain, stopSharing } from '@/features/consults/phoneConsent';
import { whenWords } from '@/features/events/calls/callWords';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import type { AppliedCoupon } from '@/features/payments/buy/CouponBox';
import { showToast } from '@/kit/dialogs/showToast';

import { isComing, isPhoneType, isShortNotice } from '../bookingRules';
import { bookingPath, bookPath } from '../callHrefs';
import { useBookCall } from './useBookCall';
import { useOpenTimes } from './useOpenTimes';

/**
 * One value for the whole way, so two questions can't be open at once. Only 'soon' carries data:
 * the notice hours its text names.
 */
type Step =
  | { at: 'choosing' | 'checking' | 'number' | 'payChoice' | 'payPage' }
  | { at: 'soon'; hours: number };

const CHOOSING: Step = { at: 'choosing' };

/** The way from a chosen start to the page of the booking. */
export function useBookingFlow(communityId: string, type: BookingType, creator: string, offered?: string) {
  const strings = useStrings();
  const { one } = strings.community;
  const client = useQueryClient();
  const hasPhone = usePhoneGate();
  const gate = useIntakeGate(communityId, [{ ownerType: 'booking_type', ownerId: type.id }]);
  const mine = useQuery(myBookingsQuery()).data ?? [];
  const wallet = useQuery(creditsQuery());
  const credits = wallet.data?.balance ?? 0;
  const times = useOpenTimes(communityId, type.id, offered);
  const [step, setStep] = useState<Step>(CHOOSING);
  const [coupon, setCoupon] = useState<AppliedCoupon | null>(null);
  // Starts the server refused as taken during this visit; the picker hides them even if a slot
  // list still has them.
  const [taken, setTaken] = useState<string[]>([]);
  const [gone, setGone] = useState<string | null>(null);
  // Fixed on the first render, so a call does not drop out of `booked` merely because time passes
  // while the screen is open.
  const [openedAt] = useState(() => platformTime());
  // A ref is enough: the answer is read only when the booking has been made, and nothing on screen
  // depends on it.
  const sharesNumber = useRef(false);
  const { start } = times;
  // Never below zero: a price of 20000 paise with a discount of 25000 leaves 0, which skips the
  // pay step.
  const duePaise = Math.max(0, type.pricePaise - (coupon?.discountPaise ?? 0));

  // onMade runs as soon as the booking exists, before any payment, so the answer about the number
  // is stored for a held booking, too.
  const call = useBookCall(communityId, type.id, {
    onMade({ id }) {
      const subject = { subjectType: 'booking', subjectId: id } as const;
      const readAgain = () => readConsentAgain(client, communityId, subject);
      if (sharesNumber.current) void giveConsent(communityId, subject).then(readAgain, readAgain);
      // A held booking that is taken up again may carry an earlier yes.
      else if (isPhoneType(type)) void stopSharing(communityId, subject).then(readAgain, readAgain);
    },
    onBooked({ id }) {
      setStep(CHOOSING);
      gate.afterPay(bookingPath(communityId, id));
    },
    // Only a taken slot is remembered, once per start; after any other error the same start can be
    // picked again.
    onFailed(error, { startsAt }) {
      if (error instanceof ApiError && error.code === 'booking.slot_taken')
        setTaken((before) => [...new Set([...before, startsAt])]);
      // Without a start there is nothing to pay for.
      setStep(CHOOSING);
      showToast(error, { tone: 'failed' });
      times.pickStart(null);
    },
  });

  function book(payWith: CallWish['payWith']) {
    // A coupon that takes nothing off is not sent along.
    const couponCode = coupon && coupon.discountPaise > 0 ? coupon.code : undefined;
    if (start) call.book({ typeId: type.id, startsAt: start, payWith, couponCode }, duePaise);
  }

  // Called without an answer, for types that need no phone number, this also clears an earlier
  // yes.
  function toPayStep(shares = false) {
    sharesNumber.current = shares;
    setStep(CHOOSING);
    // From the cache: this runs after the wallet was read anew.
    const hasCredits = () => !!client.getQueryData(creditsQuery().queryKey)?.balance;
    // With nothing due the booking is made straight away. Otherwise a balance above zero opens the
    // choice, even if it is too small to cover the call; an empty or unread one opens the plain
    // pay page.
    const goOn = () =>
      duePaise > 0 ? setStep({ at: hasCredits() ? 'payChoice' : 'payPage' }) : book('razorpay');
    gate.run(goOn, {
      step: 2,
      of: 3,
      word: one.helpPrepare(firstName(creator)),
      title: one.beforeCall,
      crumb: one.typeCrumb(type.title, start ? whenWords(start, strings) : ''),
      // There is no ₹0 to pay.
      next: duePaise > 0 ? one.nextPay(rupees(duePaise)) : strings.calls.book.bookFree,
    });
  }

  function keepTime() {
    if (!isPhoneType(type)) return toPayStep();
    // The gate is given the path of this very choice, with type, start and coupon. If it answers
    // no, the flow goes back to choosing.
    const mayAsk = hasPhone('general', bookPath(communityId, type.id, start ?? undefined, coupon?.code));
    return setStep(mayAsk ? { at: 'number' } : CHOOSING);
  }

  async function next() {
    if (!start) return;
    setStep({ at: 'checking' });
    // Price and wallet may be days old, and credits are spent without another look at them.
    const [slots] = await Promise.all([
      times.query.refetch(),
      client.refetchQueries({ queryKey: bookingTypesQuery(communityId).queryKey }),
      wallet.refetch(),
    ]);
    // Back at 'choosing', the check further down sees that the start is gone and clears it.
    // Without any slot data this test is passed over and the notice counts as 0 hours.
    if (slots.data && !slots.data.slots.includes(start)) return setStep(CHOOSING);
    const hours = slots.data?.settings.minNoticeHours ?? 0;
    if (isShortNotice(start, hours)) setStep({ at: 'soon', hours });
    else keepTime();
  }

  // Being busy also holds back the check below, so a start that leaves the list while its own
  // order is under way is not cleared.
  const busy = call.busy || gate.isAsking || step.at === 'checking';
  // Also a time from the address is looked up, before any question is answered.
  if (times.isGone && !busy && step.at === 'choosing') {
    // State is set during the render itself, which React permits for a component's own hooks.
    // Clearing the start makes `isGone` false on the next pass, and that is what ends the
    // repetition.
    setGone(start);
    times.pickStart(null);
  }
  const back = () => setStep(CHOOSING);
  const isMine = (at: string) =>
    mine.some(({ startsAt, status }) => startsAt === at && status === 'confirmed');
  return {
    times,
    /** Calls of this type that are mine already. */
    booked: mine.filter((each) => each.type.id === type.id && isComing(each, openedAt)),
    /** The chosen time went to somebody else before it was booked. */
    gone: gone && !start && istDayKey(gone) === times.day && !isMine(gone) ? gone : null,
    taken,
    step,
    coupon,
    setCoupon,
    duePaise,
    credits,
    busy,
    label: call.label,
    earlier: call.earlier,
    next,
    keepTime,
    toPayStep,
    book,
    back,
  };
}

export type BookingFlow = ReturnType<typeof useBookingFlow>;
