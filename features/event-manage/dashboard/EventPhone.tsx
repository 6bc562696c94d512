/*
 * Shows one event on a page of its own, with notes, sales figures, tool rows and buttons picked by
 * the event's status and the reader's rights. WithDashboard loads the data, then Page works out a
 * few flags and derives everything on screen from them. Publishing, cancelling and sharing come
 * from hooks, and the meeting link sheet is opened by a tool row through state held here.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { EventDashboardData } from '@/contract/event';
import { shortRupees } from '@/core/format/money';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { bookableSeats } from '@/core/format/seats';
import { useStrings } from '@/core/locale/useStrings';
import { eventsKey } from '@/core/queries/events';
import { RecordingField } from '@/features/events/recordings/RecordingField';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import { DesignRows } from '@/kit/design/DesignRows';
import { Stack } from '@/kit/page/Stack';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { ManageSell13Block2 as SeatsAndMoney } from '../designs/ManageSell13';
import type { EventIds } from '../EventIds';
import { showsField } from '../fields/showsField';
import { eventToolHref } from '../manageHrefs';
import { collectedPaise } from '../money/collectedPaise';
import { mayStillCancel, useCancelEvent } from '../useCancelEvent';
import { useEventRights } from '../useEventRights';
import { WithDashboard } from '../WithDashboard';
import { MeetingLinkSheet } from './MeetingLinkSheet';
import { SeatBar } from './SeatBar';
import { usePublishEvent } from './usePublishEvent';
import { useToolRows } from './useToolRows';

/** An event's manage page: how it sells, and the ways to its tools. */
export const EventPhone = (ids: EventIds) => (
  <WithDashboard {...ids} title={useStrings().eventTools.page.title}>
    {(dashboard) => <Page dashboard={dashboard} />}
  </WithDashboard>
);

/**
 * Kept as a component rather than written into the render function, because its many hooks must
 * not run inside WithDashboard, which calls that function only after data has come.
 */
function Page({ dashboard }: { dashboard: EventDashboardData }) {
  const router = useRouter();
  const strings = useStrings();
  const { forms, eventTools, convEventsManage } = strings;
  const words = eventTools.page;
  const { event, attendees } = dashboard;
  const { communityId, id, title, status } = event;
  const { mayChange, seesMoney } = useEventRights(communityId);
  // Whether the meeting link sheet is mounted. Closing unmounts it, so text typed but not saved is
  // gone at the next opening.
  const [asksLink, setAsksLink] = useState(false);
  // Without the right to change the event no callback is passed, and useToolRows then leaves the
  // meeting link row out.
  const tools = useToolRows(dashboard, mayChange ? () => setAsksLink(true) : undefined);
  const share = useShareItem(communityId);
  const publish = usePublishEvent(event);
  const cancel = useCancelEvent(event);
  const isCancelled = status === 'cancelled';
  // A completed event can still be edited; a cancelled one can't, whatever the reader's rights.
  const mayEdit = mayChange && !isCancelled;
  // Both sides are milliseconds since the epoch. With a start at 18:00 this is false at 17:59 and
  // true from 18:00 on, but a draft never counts as begun, even when its planned start has passed.
  const hasBegun = useNow(60_000) >= Date.parse(event.startsAt) && status !== 'draft';
  // Three conditions meet here: the right to edit, a start that has passed, and a kind of event
  // for which the form knows a recording field.
  const mayRecord = mayEdit && hasBegun && showsField('recording', { eventKind: event.kind });
  // One entry for each status, looked up below by the event's own. A completed event with a call
  // session yields false, which React renders as nothing.
  const notes = {
    draft: <Note tone="gold" kitIcon="info" text={event.priceWaits ? words.priceWaits : words.draft} />,
    published: null,
    // A stream may go on after its planned end.
    completed: event.callSessionId === null && <Note tone="meta" kitIcon="check" text={words.over} />,
    cancelled: <Note tone="red" kitIcon="info" text={words.cancelled} />,
  };
  const edit = () => router.push(toHref(eventToolHref(event, 'edit')));
  // Money tiles need the right to see money, while the seat bar needs only a seat limit; both go
  // once the event is cancelled. An event without a limit shows words in place of a number of
  // seats left. An empty location is filtered out before joining, so the line under the title gets
  // no stray dot. Publishing is offered for drafts alone, and sharing is held back when the event
  // has a host group. The cancel dialog stands outside the button row, next to the sheet.
  return (
    <ManagePage
      title={title}
      communityId={communityId}
      purpose={[shortDateTimeInIndia(event.startsAt, strings), event.location].filter(Boolean).join(' · ')}
      right={
        mayEdit && <TopButton kitIcon="edit" label={convEventsManage.manageSell13.labelEdit} onPress={edit} />
      }
      footer={
        mayChange && status === 'draft' ? (
          <ActionBar>
            <Button title={forms.publish} loading={publish.isPending} onPress={() => publish.mutate()} />
          </ActionBar>
        ) : null
      }
    >
      <Stack>
        {notes[status]}
        {seesMoney && !isCancelled ? (
          <SeatsAndMoney
            bookedValue={String(attendees.length)}
            seatsLeftValue={event.seats ? String(bookableSeats(event)) : words.noLimit}
            collectedValue={shortRupees(collectedPaise(attendees))}
          />
        ) : null}
        {event.seats && !isCancelled ? (
          <SeatBar tiers={event.tiers} seats={event.seats} taken={attendees.length} />
        ) : null}
        <DesignRows rows={tools} onOpen={({ open }) => open()} />
        {mayRecord ? (
          <RecordingField
            communityId={communityId}
            eventId={id}
            value={event.recordingUrl}
            invalidate={[eventsKey(communityId)]}
          />
        ) : null}
        {status === 'published' ? <WhatsOnSwitch communityId={communityId} kind="event" id={id} /> : null}
        <ButtonRow>
          {share && !event.hostGroupId && isShareable('event', status) ? (
            <Button
              variant="secondary"
              kitIcon="send"
              title={words.share}
              onPress={() => void share({ slug: 'event', id, title })}
            />
          ) : null}
          {mayChange && mayStillCancel(event) ? (
            <Button variant={status === 'draft' ? 'quiet' : 'danger'} {...cancel.button} />
          ) : null}
        </ButtonRow>
      </Stack>
      {cancel.dialog}
      {asksLink ? <MeetingLinkSheet event={event} onClose={() => setAsksLink(false)} /> : null}
    </ManagePage>
  );
}
