/*
 * Draws the payment and cancellation rows for a trip or a retreat. Price, deposit and dates go
 * through tripPlan: when it returns later parts, the first row tells what to pay now and then,
 * otherwise it asks for the whole price. The second row shows the refund deadline, or the
 * no-refund words without one.
 */
import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

import { tripPlan } from '../trip';

const DAY_MS = 86_400_000;

type Terms = Pick<
  Event,
  'pricePaise' | 'depositPaise' | 'instalmentDueAts' | 'refundUntil' | 'cancellationDays' | 'startsAt'
>;

export function TripTerms({ retreat = false, ...terms }: Terms & { retreat?: boolean }) {
  const { pricePaise, depositPaise, instalmentDueAts, refundUntil, cancellationDays: days } = terms;
  const strings = useStrings();
  const { trip } = strings.lightKinds;
  // A deposit that is not below the price counts as none, so tripPlan returns a single entry and
  // the row asks for the full price.
  const deposit = depositPaise !== null && pricePaise > depositPaise ? depositPaise : null;
  // For 1000000 paise, a deposit of 200000 and two dates, first is 200000 and later holds two
  // parts of 400000. Only the first entry has a null dueAt, which is why dueAt! holds below.
  const [first, ...later] = tripPlan(pricePaise, deposit, instalmentDueAts);
  // A date never breaks across two lines.
  const parts = later.map(({ amountPaise, dueAt }) =>
    trip.payOn(rupees(amountPaise), shortDate(asInIndia(dueAt!)).replaceAll(' ', '\u00A0')),
  );
  const tripHint = days > 0 ? trip.refundHint(days) : trip.refundHintStart;
  const retreatHint = days > 0 ? trip.refundHintRetreat(days) : trip.refundHintStartRetreat;
  // A seat keeps the date that it was booked on, and a kit that is sent has one of its own.
  const isUsual = Date.parse(refundUntil ?? '') === Date.parse(terms.startsAt) - days * DAY_MS;
  // A null refundUntil parses to NaN, which equals nothing, so the no-refund words get no hint.
  const hint = isUsual && (retreat ? retreatHint : tripHint);
  const noRefunds = retreat ? trip.noRefundsRetreat : trip.noRefunds;
  return (
    <FormCard>
      {first && parts.length > 0 ? (
        <FormRow label={trip.payNowToHold(rupees(first.amountPaise))} value={trip.thenPay(parts)} />
      ) : (
        <FormRow label={trip.holdSeat} value={trip.payAll(rupees(pricePaise))} />
      )}
      <FormRow
        label={trip.cancellation}
        value={refundUntil ? trip.fullRefundTill(shortDateTimeInIndia(refundUntil, strings)) : noRefunds}
        hint={hint || undefined}
      />
    </FormCard>
  );
}
