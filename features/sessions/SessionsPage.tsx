import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { useMay } from '@/core/communities/useMay';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { seatsLeftToShow } from '@/core/format/seats';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { eventsQuery, eventTicketsQuery } from '@/core/queries/events';
import { slotWord } from '@/features/events/eventWhen';
import { WatchRecordingMini } from '@/features/events/recordings/WatchRecordingMini';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { splitSessions } from './splitSessions';

interface SessionsPageProps {
  communityId: string;
  communityName: string;
}

/** Online sessions to book, and those that are over. */
export function SessionsPage({ communityId, communityName }: SessionsPageProps) {
  const router = useRouter();
  const back = usePaneBack();
  const words = useStrings().sessions;
  const now = useNow(300_000);
  const [tab, setTab] = useState<'upcoming' | 'past'>('upcoming');
  const query = useQuery(eventsQuery(communityId));
  const tickets = useQuery(eventTicketsQuery()).data?.tickets ?? [];
  const sessions = splitSessions(query.data ?? [], now)[tab];
  const mayAdd = useMay(communityId)('products.manage');
  const page = `/community/${communityId}/sessions`;
  const add = () => router.push(toHref(`${page}/new`));
  return (
    <ProgramActionScreen
      top={<SubTop title={words.title} subtitle={communityName} onBack={back} />}
      bar={mayAdd ? <Button title={words.newTitle} onPress={add} /> : null}
    >
      <Segmented
        options={[
          { key: 'upcoming', label: words.upcoming },
          { key: 'past', label: words.past },
        ]}
        value={tab}
        onChange={setTab}
      />
      {sessions.length === 0 ? (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="video"
              title={tab === 'past' ? words.nonePast : words.none}
              body={words.noneBody}
            />
          }
        />
      ) : (
        <Card kind="list" divided>
          {sessions.map((event) => (
            <SessionRow
              key={event.id}
              event={event}
              isPast={tab === 'past'}
              hasTicket={tickets.some(
                (ticket) => ticket.event.id === event.id && ticket.status === 'confirmed',
              )}
              onOpen={() => router.push(toHref(`${page}/${event.id}`))}
            />
          ))}
        </Card>
      )}
    </ProgramActionScreen>
  );
}

interface SessionRowProps {
  event: Event;
  isPast: boolean;
  hasTicket: boolean;
  onOpen: () => void;
}

function SessionRow({ event, isPast, hasTicket, onOpen }: SessionRowProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const strings = useStrings();
  const { sessions: words, nicheB, community } = strings;
  const { startsAt, meetingApp, pricePaise, seats, recordingUrl } = event;
  const where =
    meetingApp === 'zoom' ? words.zoom : meetingApp === 'google_meet' ? words.meet : words.videoLink;
  const line = dotted(
    inIndia(slotWord(startsAt, locale).replace(' ', ', '), strings),
    where,
    pricePaise > 0 ? rupees(pricePaise) : nicheB.batch.free,
  );
  const left = seatsLeftToShow(event);
  return (
    <Row
      wrap
      topAligned
      leading={<CalendarDate iso={asInIndia(startsAt)} />}
      title={event.title}
      meta={
        <View style={{ gap: 8 }}>
          <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
            {line}
          </Text>
          {left !== null && seats ? <ProgressBar tone="scarce" value={(seats - left) / seats} /> : null}
          {left === null || !seats ? null : left <= 1 ? (
            <View style={{ flexDirection: 'row' }}>
              <Tag tone="gold" label={words.placesLeftShort(left)} />
            </View>
          ) : (
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.placesLeft(left, seats)}</Text>
          )}
        </View>
      }
      right={
        isPast ? (
          recordingUrl ? (
            <WatchRecordingMini short url={recordingUrl} />
          ) : null
        ) : (
          <Button variant="mini" title={hasTicket ? words.open : community.buy.verbs.book} onPress={onOpen} />
        )
      }
      onPress={onOpen}
    />
  );
}
