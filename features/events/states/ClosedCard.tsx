import type { Event } from '@/contract/event';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';

import { FactCard, FactRow } from '../facts/FactRow';
import { salesClosed } from './salesClosed';

/** Why an event can no longer be booked. */
export function ClosedCard({ event }: { event: Event }) {
  const { state } = useStrings().community.events;
  const lastEnd = event.tiers
    .flatMap(({ salesEndAt }) => salesEndAt ?? [])
    .toSorted()
    .at(-1);
  const [title, why] =
    event.status === 'cancelled'
      ? [state.eventCancelled, state.meansCancelled]
      : event.status === 'completed'
        ? [state.eventOver, state.meansOver]
        : [
            state.salesClosed,
            lastEnd && salesClosed(event) ? state.closedOn(shortDate(lastEnd)) : state.meansSalesClosed,
          ];
  return (
    <FactCard>
      <FactRow icon="lock" title={title} meta={why} />
    </FactCard>
  );
}
