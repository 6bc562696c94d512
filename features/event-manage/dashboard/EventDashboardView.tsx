/*
 * Lays out one event around its guest list. WithDashboard does the loading, and Page starts once
 * there is data, so its hooks can count on an event. The cancel hook feeds two places: the button
 * at the top and the dialog at the end of the page.
 */
import type { EventDashboardData } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { Button } from '@/kit/buttons/Button';

import type { EventIds } from '../EventIds';
import { GuestList } from '../guests/GuestList';
import { mayStillCancel, useCancelEvent } from '../useCancelEvent';
import { useEventRights } from '../useEventRights';
import { WithDashboard } from '../WithDashboard';
import { SeatBar } from './SeatBar';

/** The manage page beside the list of events: the guests stand on it. */
export const EventDashboardView = (ids: EventIds) => (
  <WithDashboard {...ids} title={useStrings().eventTools.page.title}>
    {(dashboard) => <Page dashboard={dashboard} />}
  </WithDashboard>
);

function Page({ dashboard }: { dashboard: EventDashboardData }) {
  const { event, attendees } = dashboard;
  const { mayChange } = useEventRights(event.communityId);
  const cancel = useCancelEvent(event);
  // The seat bar and the switch travel inside GuestList as its head, while the page's own
  // scrolling is off. The ternary on seats matters: with a bare &&, a count of 0 would reach React
  // as something to render.
  return (
    <ManagePage
      title={event.title}
      communityId={event.communityId}
      scroll={false}
      right={mayChange && mayStillCancel(event) && <Button variant="mini" miniTone="d" {...cancel.button} />}
    >
      <GuestList
        dashboard={dashboard}
        head={
          <>
            {event.seats ? (
              <SeatBar tiers={event.tiers} seats={event.seats} taken={attendees.length} />
            ) : null}
            <WhatsOnSwitch communityId={event.communityId} kind="event" id={event.id} />
          </>
        }
      />
      {cancel.dialog}
    </ManagePage>
  );
}
