import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import type { Event } from '@/contract/event';
import { ApiError } from '@/core/api/ApiError';
import { untilMoment } from '@/core/cache/untilMoment';
import { meantFor } from '@/core/api/meantFor';
import { useStrings } from '@/core/locale/useStrings';
import { eventQuery } from '@/core/queries/events';
import { eventTicketsKey } from '@/core/queries/keys';
import { GroupOnly } from '@/kit/states/GroupOnly';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { pageGate } from '@/kit/states/pageGate';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { LoadFailed } from '@/shell/LoadFailed';

import { Header } from '../finish/Header';
import { Page } from '../finish/Page';

interface WithEventProps {
  communityId: string;
  eventId: string;
  onBack: () => void;
  draw: (event: Event) => ReactNode;
}

/** The next time at which a ticket's sale begins or ends. */
const nextTurn = ({ tiers }: Event) =>
  tiers
    .flatMap(({ state, salesStartAt, salesEndAt }) =>
      state === 'ended' ? [] : ((state === 'not_started' ? salesStartAt : salesEndAt) ?? []),
    )
    .toSorted()[0];

/** Draws a page of an event, or why there is none. */
export function WithEvent({ communityId, eventId, onBack, draw }: WithEventProps) {
  const { events } = useStrings();
  const client = useQueryClient();
  // Seats go quickly: what was saved opens the page, and is asked again at once.
  const read = useQuery({
    ...eventQuery(communityId, eventId),
    // What was booked is on the phone, with its ticket: it opens without a network, too.
    initialData: () =>
      client.getQueryData(eventTicketsKey)?.tickets.find(({ event }) => event.id === eventId)?.event,
    initialDataUpdatedAt: () => client.getQueryState(eventTicketsKey)?.dataUpdatedAt,
    staleTime: 0,
    refetchInterval: ({ state }) => untilMoment(state.data && nextTurn(state.data)),
  });
  const status = read.error instanceof ApiError ? read.error.status : null;
  if (read.data && status !== 403 && status !== 404) return draw(read.data);
  return (
    <Header title={events.title} onBack={onBack}>
      <Page>
        {meantFor(read.error) === 'group' ? (
          <GroupOnly />
        ) : status === 403 ? (
          <MembersOnly state="members-only" communityId={communityId} />
        ) : pageGate(read) === 'loading' ? (
          <SkeletonDetail />
        ) : (
          <LoadFailed error={read.error} onBack={onBack} onRetry={() => void read.refetch()} />
        )}
      </Page>
    </Header>
  );
}
