/*
 * Draws the coupon field with its apply button and one line on how the check went. The text and
 * the result are kept in the booking's coupon; the button and the enter key both call its apply.
 */
import { View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';

import type { Booking } from './useBooking';

export function CouponForm({ title, booking }: { title: string; booking: Booking }) {
  const { coupon, busy } = booking;
  const words = useStrings().eventBooking;
  // Makes an example code from the first word of the title: "Yoga-Basics for all" gives
  // YOGABASICS. \W also strips letters outside ASCII, so a first word in Hindi leaves the sample
  // empty.
  const sample = (title.trim().split(/\s+/)[0] ?? '').replace(/\W/g, '').toUpperCase();
  const off = coupon.discountPaise > 0 ? words.couponOff(rupees(coupon.discountPaise)) : undefined;
  // One hint is shown at a time: a refusal goes before an unchecked code, and that before the
  // discount. Touches are off while the booking is busy, so that the code does not change under
  // it.
  return (
    <View style={{ pointerEvents: busy ? 'none' : 'auto' }}>
      <FormCard>
        <FormRow
          label={words.coupon}
          error={coupon.refused}
          hint={coupon.refused ? words.couponBad : coupon.unchecked ? words.couponUnchecked : off}
          trailing={
            <Button variant="mini" title={words.apply} loading={coupon.checking} onPress={coupon.apply} />
          }
        >
          <RowInput
            label={words.coupon}
            placeholder={words.couponHint(sample)}
            value={coupon.text}
            onChangeText={coupon.setText}
            onSubmitEditing={coupon.apply}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={40}
          />
        </FormRow>
      </FormCard>
    </View>
  );
}
