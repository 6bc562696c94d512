import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { PhoneShareNote } from '@/features/consults/PhoneShareNote';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { whenWords } from '../calls/callWords';

interface WayInProps {
  event: Event;
  /** Mine, once it is booked. */
  ticketId?: string;
}

/** How to come to an event that is held in the app or by phone. */
export function WayIn({ event, ticketId }: WayInProps) {
  const strings = useStrings();
  const words = strings.events.ticket;
  const router = useRouter();
  const now = useNow();
  const { communityId, kind, delivery, status, callSessionId } = event;
  // A stream may go on after its planned end.
  const isOn = status === 'published' || (status === 'completed' && delivery === 'live');
  if (kind !== 'online' || !isOn) return null;
  const isOver = event.endsAt !== null && Date.parse(event.endsAt) <= now;
  if (delivery === 'phone' && ticketId && !isOver)
    return <PhoneShareNote communityId={communityId} subjectType="ticket" subjectId={ticketId} />;
  if (delivery !== 'live' || !callSessionId) return null;
  const join = () => router.push(toHref(`/community/${communityId}/live/${callSessionId}`));
  return (
    <Card kind="list">
      <Row
        wrap
        leading={<KitTile icon="video" tone="violet" />}
        title={words.liveHere}
        meta={whenWords(event.startsAt, strings)}
        right={<Button variant="mini" accent title={words.joinLive} onPress={join} />}
        onPress={join}
      />
    </Card>
  );
}
