/*
 * Shows the call, its time, the coupon and the total on a page of its own, with one button that
 * books through Razorpay. All amounts and the busy state come from the flow, and going back only
 * returns the flow to choosing.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import type { BookingType } from '@/contract/bookings';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { onStepBack } from '@/device/window/onStepBack';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { FactRow } from '@/features/events/facts/FactRow';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Hair } from '@/kit/rows/Hair';
import { TotalRow } from '@/kit/rows/TotalRow';
import { SubTop } from '@/kit/top/SubTop';

import { useTypeWords } from '../useTypeWords';
import type { BookingFlow } from './useBookingFlow';

/** The last step for who has no credits to choose. */
export function PayForCall({ flow, type, when }: { flow: BookingFlow; type: BookingType; when: string }) {
  const { book } = useStrings().calls;
  const { terms } = useTypeWords();
  const { coupon, busy, label } = flow;
  // The coupon is already taken off here, so its row below only explains the sum. For a price of
  // 50000 paise and a discount of 10000, the row names 10000 and the total 40000.
  const due = rupees(flow.duePaise);
  const { back } = flow;
  // The focus effect runs again whenever its callback changes, so the callback is tied to `back`:
  // the handler in place is the one of the latest render.
  useFocusEffect(useCallback(() => onStepBack(back), [back]));
  return (
    <CoursePageFrame
      header={<SubTop title={book.payTitle} onBack={back} />}
      bar={
        <Button send title={label ?? book.pay(due)} loading={busy} onPress={() => flow.book('razorpay')} />
      }
    >
      <Card>
        <FactRow icon={type.mode === 'audio' ? 'phone' : 'video'} title={type.title} meta={terms(type)} />
        <FactRow icon="cal" title={when} />
        {coupon ? (
          <FactRow icon="tag" title={book.coupon(coupon.code)} meta={`−${rupees(coupon.discountPaise)}`} />
        ) : null}
        <Hair />
        <TotalRow label={book.total} amount={due} />
      </Card>
      <Note tone="meta" kitIcon="clock" text={book.held} />
    </CoursePageFrame>
  );
}
