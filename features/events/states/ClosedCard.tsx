import type { Event } from '@/contract/event';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';

import { HeadCard } from './HeadCard';

/** The head of an event that can no longer be booked, and why. */
export function ClosedCard({ event, communityId }: { event: Event; communityId: string }) {
  const { state } = useStrings().community.events;
  const lastEnd = event.tiers
    .flatMap(({ salesEndAt }) => salesEndAt ?? [])
    .toSorted()
    .at(-1);
  const [tag, why] =
    event.status === 'cancelled'
      ? [state.eventCancelled, state.meansCancelled]
      : event.status === 'completed'
        ? [state.eventOver, state.meansOver]
        : [state.salesClosed, lastEnd ? state.closedOn(shortDate(lastEnd)) : state.meansSalesClosed];
  return (
    <HeadCard event={event} communityId={communityId} tag={<Tag label={tag} />}>
      <Text variant="m">{why}</Text>
    </HeadCard>
  );
}
