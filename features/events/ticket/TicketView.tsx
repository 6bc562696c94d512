import { useQuery } from '@tanstack/react-query';

import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { eventTicketsQuery } from '@/core/queries/events';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { ShopFrame } from '@/features/market/shop/ShopFrame';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';

import { useSavedPass } from '../passes/usePasses';
import { PassCard } from './PassCard';
import { PlaceRow } from './PlaceRow';
import { TicketBody } from './TicketBody';
import { ticketQuery, ticketRefreshMs } from './ticketQuery';

interface TicketViewProps {
  communityId: string;
  ticketId: string;
  onBack: () => void;
  /** The booking with its payments, without the code for the door. */
  detail?: boolean;
}

export function TicketView({ communityId, ticketId, onBack, detail = false }: TicketViewProps) {
  const { events, market } = useStrings();
  const words = events.ticket;
  const community = useCommunity(communityId).data;
  const focused = useScreenFocused();
  const query = useQuery({
    ...ticketQuery(ticketId),
    refetchInterval: ({ state }) => focused && ticketRefreshMs(state.data, state.dataUpdateCount),
  });
  const listed = useQuery({ ...eventTicketsQuery(), enabled: false }).data;
  const pass = useSavedPass(ticketId);
  const ticket = query.data ?? listed?.tickets.find(({ id }) => id === ticketId);
  return (
    <ShopFrame
      title={detail ? words.booking : words.title}
      subtitle={community?.name ?? pass?.communityName}
      onBack={onBack}
    >
      {ticket ? (
        <TicketBody ticket={ticket} host={community?.creatorName ?? market.theCreator} detail={detail} />
      ) : (
        <FlowPage bar={null}>
          {pass && !isMissing(query.error) ? (
            <>
              <PassCard title={pass.title} startsAt={pass.startsAt} code={pass.code} />
              {pass.place ? (
                <Card kind="list">
                  <PlaceRow place={pass.place} />
                </Card>
              ) : null}
              {query.isError ? <Note tone="meta" kitIcon="info" text={words.fromPhone} /> : null}
            </>
          ) : query.isError ? (
            <LoadFailed error={query.error} onBack={onBack} onRetry={query.refetch} />
          ) : (
            <SkeletonDetail />
          )}
        </FlowPage>
      )}
    </ShopFrame>
  );
}
