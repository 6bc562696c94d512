/*
 * Lays out a mock interview card: the head, the free times, how it works, its state, and a footer
 * with the price. The times reuse the chips of the call card in their round form. Slots and state
 * are each left out when there is nothing to show.
 */
import { useStrings } from '@/core/locale/useStrings';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubKicker } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import type { V8Standing, V8Way } from '../../kit/v8/V8Facts';
import { V8State } from '../../kit/v8/V8State';
import { V8Ways } from '../../kit/v8/V8Ways';
import { SlotChips } from '../dated/SlotChips';

export interface MockInterviewData extends HubHeadData, Priced {
  /**
   * Shown in full and in the order given, with the first one marked, so the caller picks how many
   * and puts the soonest first. An empty list removes the heading along with the chips.
   */
  slots: readonly string[];
  how: readonly V8Way[];
  state?: V8Standing | null;
}

export function MockInterviewChannel({ data }: HubBodyProps<MockInterviewData>) {
  const { hubKinds, hubV8D3 } = useStrings().offers;
  return (
    <>
      <HubTop head={data} />
      {data.slots.length ? (
        <HubSection gap={8}>
          <HubKicker parts={[hubKinds.nextSlots]} />
          <SlotChips items={data.slots} round />
        </HubSection>
      ) : null}
      <V8Ways label={hubV8D3.howItWorks} rows={data.how} />
      {data.state ? <V8State {...data.state} /> : null}
      <HubFooter price={data.price} action={data.action} />
    </>
  );
}
