import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { EventTicket } from '@/contract/event';
import { JUST_READ_MS, openMeeting } from '@/core/api/openMeeting';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { openOutside } from '@/device/links/openOutside';
import { phoneConsentQuery } from '@/features/consults/phoneConsent';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { Row } from '@/kit/rows/Row';
import { useNow } from '@/kit/useNow';
import { saveEventToCalendar } from '@/media/calendar/saveEventToCalendar';
import { toHref } from '@/shell/toHref';

import { kitLine } from '../facts/factWords';
import { extrasOf } from '../trip';
import { PlaceRow } from './PlaceRow';
import { isOpenAtDoor, runsOver, ticketQuery } from './ticketQuery';

/** How to get there, or in. */
export function TicketRows({ ticket }: { ticket: EventTicket }) {
  const { event, status } = ticket;
  const strings = useStrings();
  const { ticket: words, kinds } = strings.events;
  const router = useRouter();
  const client = useQueryClient();
  const { id, communityId, title, startsAt, endsAt, location, meetingUrl } = event;
  const now = useNow();
  const isAhead = status === 'confirmed' && event.status === 'published';
  const canJoin = isAhead || (status === 'confirmed' && !!meetingUrl && runsOver(event, now));
  const isOnline = canJoin && event.kind === 'online';
  const byPhone = isOnline && event.delivery === 'phone';
  const subject = { subjectType: 'ticket', subjectId: ticket.id } as const;
  const consent = useQuery({ ...phoneConsentQuery(communityId, subject), enabled: byPhone }).data;
  const kit = isAhead && !ticket.kitNotIncluded ? kitLine({ ...event, myTicket: ticket }, strings) : null;
  // People open their ticket on the morning of the trip: it may start elsewhere than the place says, and earlier.
  const pickup = isAhead && event.kind === 'trip' ? extrasOf(event).pickup : null;
  const readTicket = { ...ticketQuery(ticket.id), staleTime: JUST_READ_MS };
  const askNow = async () => (await client.fetchQuery(readTicket)).event.meetingUrl;
  const addToCalendar = () =>
    void saveEventToCalendar({
      source: 'event',
      id,
      title,
      startsAt,
      endsAt: endsAt ?? startsAt,
      location: location || `${WEB_URL}/community/${communityId}/events/${id}`,
    }).catch(() => showToast(words.noCalendar, { tone: 'failed' }));
  return (
    <Card kind="list" divided>
      {isOnline && event.delivery !== 'live' ? (
        <Row
          wrap
          leading={<KitTile icon="video" tone="violet" />}
          title={kinds.online}
          meta={
            byPhone
              ? // Nobody can call a number that they don't see.
                consent === null
                ? null
                : words.byPhone
              : meetingUrl
                ? null
                : event.hasMeetingLink
                  ? words.linkLater
                  : words.noLink
          }
          right={
            meetingUrl ? (
              <Button
                variant="mini"
                accent
                title={words.join}
                onPress={() => void openMeeting(meetingUrl, askNow, openOutside)}
              />
            ) : null
          }
        />
      ) : null}
      {pickup ? (
        <Row
          wrap
          leading={<KitTile icon="mappin" tone="orange" />}
          title={strings.lightKinds.trip.pickup}
          meta={pickup}
        />
      ) : null}
      {status === 'confirmed' && location && isOpenAtDoor(event, now) ? <PlaceRow place={location} /> : null}
      {kit ? <Row wrap leading={<KitTile icon="box" tone="pink" />} {...kit} /> : null}
      {isAhead ? (
        <Row
          leading={<KitTile icon="cal" tone="blue" />}
          title={words.addToCalendar}
          onPress={addToCalendar}
        />
      ) : null}
      <Row
        chevron
        leading={<KitTile icon="info" tone="orange" />}
        title={words.aboutEvent}
        onPress={() => router.push(toHref(`/community/${communityId}/events/${id}`))}
      />
    </Card>
  );
}
