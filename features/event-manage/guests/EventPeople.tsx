/*
 * Frames the guest list as a management page once `WithDashboard` hands over the event's record.
 * The page's own scrolling is off because `GuestList` scrolls, and the purpose line is held back
 * while no guest is confirmed.
 */
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';

import type { EventIds } from '../EventIds';
import { WithDashboard } from '../WithDashboard';
import { GuestList } from './GuestList';

export function EventPeople(ids: EventIds) {
  const { title, purpose } = useStrings().eventTools.people;
  return (
    <WithDashboard {...ids} title={title}>
      {(dashboard) => (
        <ManagePage
          title={title}
          communityId={ids.communityId}
          subtitle={dashboard.event.title}
          purpose={dashboard.counts.confirmed > 0 ? purpose : null}
          scroll={false}
        >
          <GuestList dashboard={dashboard} />
        </ManagePage>
      )}
    </WithDashboard>
  );
}
