/*
 * Lists the three steps around a phone call: it is booked, the creator calls, the number is hidden
 * again. Their states are fixed as done, now and next and do not follow the clock, so the caller
 * decides when the list fits the booking.
 */
import { View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import { istDayKey, todayKey } from '@/core/format/dayKeys';
import { dotted } from '@/core/format/dotted';
import { firstWords } from '@/core/format/firstWords';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';

import { dayWords } from './callWords';

/** What happens around a call for which the creator phones me. */
export function PhoneCallSteps({ booking }: { booking: CallBooking }) {
  const strings = useStrings();
  const { calls, community } = strings;
  const { one } = community;
  const { number } = one;
  const { paidAt, pricePaise, refundedPaise, startsAt } = booking;
  // The day is taken in India, not on the phone: a payment at 20:00 UTC falls at 1:30 am on the
  // next day there.
  const paidWhen = (at: string) =>
    istDayKey(at) === todayKey() ? number.paidToday : number.paidOn(dayWords(at));
  // The first title depends on the price, its second line on paidAt: without that date general
  // words stand in for the day. The words on a refund are joined on behind either of them.
  const steps: StepItem[] = [
    {
      state: 'done',
      title: pricePaise > 0 ? one.paid(rupees(pricePaise)) : calls.booked.free,
      meta: dotted(paidAt ? paidWhen(paidAt) : number.paidMeta, refundedWords(refundedPaise, strings)),
    },
    {
      state: 'now',
      title: number.calls(firstWords(booking.with.name) || booking.with.name),
      meta: number.callsAt(one.dayAt(dayWords(startsAt), inIndia(indiaClock(startsAt), strings))),
    },
    { state: 'next', title: number.hiddenAgain, meta: number.hiddenWhen },
  ];
  return (
    <View>
      <SectionLabel tight text={one.whatHappens} />
      <Card>
        <StepLine steps={steps} flushEnd />
      </Card>
    </View>
  );
}
