/*
 * Lets a payer choose between credits and Razorpay while the flow stands at 'payChoice'. The
 * choice lives here and reaches the flow only when the footer button is pressed.
 */
import { useState } from 'react';

import type { CallWish } from '@/contract/bookings';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Sheet } from '@/kit/sheet/Sheet';

import { creditsFor } from '../bookingRules';
import type { BookingFlow } from './useBookingFlow';

export function PayChoiceSheet({ flow, subtitle }: { flow: BookingFlow; subtitle: string }) {
  const { book } = useStrings().calls;
  const { credits, duePaise, busy } = flow;
  const [picked, setPicked] = useState<CallWish['payWith']>('credits');
  const needed = creditsFor(duePaise);
  // Having exactly enough counts: 5 credits cover a need of 5, 4 do not.
  const covers = credits >= needed;
  // The route is derived and not stored. With too few credits it is 'razorpay' whatever was
  // picked, and if the balance grows later, the pick counts again. Button title, marked option and
  // booking all use this one value, so they agree.
  const route = covers ? picked : 'razorpay';
  const title = route === 'credits' ? book.payCredits(needed) : book.pay(rupees(duePaise));
  return (
    <Sheet
      open={flow.step.at === 'payChoice'}
      onClose={flow.back}
      title={book.payTitle}
      subtitle={subtitle}
      footer={<Button send title={flow.label ?? title} loading={busy} onPress={() => flow.book(route)} />}
    >
      <ChooseOne>
        <Option
          title={book.razorpay}
          meta={book.held}
          on={route === 'razorpay'}
          onPress={() => setPicked('razorpay')}
        />
        <Option
          title={book.credits}
          meta={covers ? book.creditsHave(credits) : book.creditsShort(credits, needed)}
          on={route === 'credits'}
          onPress={covers && !busy ? () => setPicked('credits') : undefined}
        />
      </ChooseOne>
    </Sheet>
  );
}
