/*
 * Chooses the guest list view inside a split pane and the phone page elsewhere, passing the same
 * ids.
 */
import { useSplit } from '@/shell/frame/SplitPane';

import type { EventIds } from '../EventIds';
import { EventDashboardView } from './EventDashboardView';
import { EventPhone } from './EventPhone';

export const EventDashboard = (ids: EventIds) =>
  useSplit() ? <EventDashboardView {...ids} /> : <EventPhone {...ids} />;
