import type { Event } from '@/contract/event';
import { ProgressBar } from '@/kit/figures/ProgressBar';

import { filled } from './tierRules';

/** How full an event is. Draw it only where `seatsLeftToShow` gives a count. */
export const SeatsBar = ({ event, label }: { event: Pick<Event, 'seats' | 'seatsLeft'>; label: string }) => (
  <ProgressBar value={filled(event)} tone="scarce" accessibilityLabel={label} />
);
