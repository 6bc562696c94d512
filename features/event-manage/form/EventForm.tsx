import { useEffect, useState } from 'react';

import type { Event } from '@/contract/event';
import { useErrorText } from '@/core/api/useErrorText';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { eventDashboardQuery } from '@/core/queries/events';
import { heldJson } from '@/features/selling/heldPrices';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { Text } from '@/kit/text/Text';
import { defaultEventKind } from '@/shell/niche/nicheDefaults';

import { EventFields } from './EventFields';
import { type FormKind, type HeldPrices, newValues } from './eventValues';
import { openedValues } from './openedValues';

interface EventFormProps {
  communityId: string;
  eventId?: string;
  /** What a new event starts with; `at` is the text of a date-and-time field. */
  kind?: string;
  title?: string;
  at?: string;
}

const KINDS: FormKind[] = ['meetup', 'workshop', 'online', 'trip', 'camp', 'show', 'kit_class'];

export function EventForm({ communityId, eventId, kind, title = '', at = '' }: EventFormProps) {
  const { freeName } = useStrings().events.tiers;
  const niche = useMine(communityId)?.niche;
  if (eventId) return <ExistingEvent key={eventId} communityId={communityId} eventId={eventId} />;
  const first = KINDS.find((each) => each === kind) ?? defaultEventKind(niche);
  // Whoever plans a live session comes with this kind in the address.
  const isLive = kind === 'online';
  const initial = () =>
    newValues({
      kind: first,
      delivery: isLive ? 'live' : 'link',
      title: title.slice(0, 120),
      at,
      freeName,
    });
  const keptAs = ['event', communityId, kind, title, at].join('.');
  return <EventFields key="new" {...{ communityId, initial, keptAs }} event={null} />;
}

function ExistingEvent({ communityId, eventId }: { communityId: string; eventId: string }) {
  const { eventForm, events, market } = useStrings();
  const explain = useErrorText();
  const [event, setEvent] = useState<Event>();
  const read = useOpened(eventDashboardQuery(communityId, eventId));
  if (!event && read.data) setEvent(read.data.event);

  const [held, setHeld] = useState<HeldPrices | 'unreadable' | null>();
  useEffect(
    () => void heldJson<HeldPrices>('event', eventId).then(setHeld, () => setHeld('unreadable')),
    [eventId],
  );
  if (!event || held === undefined)
    return (
      <ManagePage title={eventForm.editTitle} communityId={communityId}>
        {read.error ? (
          <Text role="alert" tone="danger">
            {explain(read.error)}
          </Text>
        ) : (
          <Text tone="muted">{market.loading}</Text>
        )}
      </ManagePage>
    );

  const initial = () => openedValues(event, held, events.tiers.freeName);
  return <EventFields communityId={communityId} event={event} initial={initial} />;
}
