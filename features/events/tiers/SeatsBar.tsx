import type { Event } from '@/contract/event';
import { filled } from '@/core/format/seats';
import { ProgressBar } from '@/kit/figures/ProgressBar';

/** How full an event is. Draw it only where `seatsLeftToShow` gives a count. */
export const SeatsBar = ({ event, label }: { event: Pick<Event, 'seats' | 'seatsLeft'>; label: string }) => (
  <ProgressBar value={filled(event)} tone="scarce" accessibilityLabel={label} />
);
