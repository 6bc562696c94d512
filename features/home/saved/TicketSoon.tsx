import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { EventTicket } from '@/contract/event';
import { byText } from '@/core/format/byText';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { eventTicketsQuery } from '@/core/queries/events';
import { ticketHref } from '@/features/events/ticket/ticketHref';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { daysAway, dayTime } from '../day/dayTimes';
import { metaLine } from '../day/itemParts';

/** My next ticket of today or tomorrow: at the door it counts more than anything else on home. */
export function TicketSoon({ style }: { style?: StyleProp<ViewStyle> }) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const router = useWarmRouter();
  const [now] = useState(Date.now);
  const isSoon = ({ status, event }: EventTicket) => {
    const days = daysAway(event.startsAt, now);
    const isOver = event.endsAt !== null && Date.parse(event.endsAt) <= now;
    return status === 'confirmed' && event.status === 'published' && !isOver && (days === 0 || days === 1);
  };
  const [ticket] = (useQuery(eventTicketsQuery()).data?.tickets ?? [])
    .filter(isSoon)
    .toSorted((a, b) => byText(a.event.startsAt, b.event.startsAt));
  if (!ticket) return null;
  const { title, startsAt, location, communityId } = ticket.event;
  return (
    <Card kind="list" style={style}>
      <Row
        chevron
        leading={<KitTile soft icon="ticket" size={46} />}
        title={title}
        meta={metaLine(dayTime(startsAt, now, yourDay, hindi), location)}
        onPress={() => router.push(ticketHref(communityId, ticket.id))}
      />
    </Card>
  );
}
