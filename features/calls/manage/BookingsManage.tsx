import { useSplit } from '@/shell/frame/SplitPane';

import { BookingSetup } from '../setup/BookingSetup';
import { CallsPhone } from '../setup/CallsPhone';
import { BookingsPhone } from './BookingsPhone';

interface BookingsManageProps {
  communityId: string;
  view?: string;
  /** The niche's name for calls. Who comes with it came to set them up. */
  title?: string;
}

/** The team's side of one-to-one calls. */
export function BookingsManage({ communityId, view, title }: BookingsManageProps) {
  const split = useSplit();
  if (!split && view === 'calls') return <CallsPhone communityId={communityId} />;
  if (split || view === 'edit' || title) return <BookingSetup />;
  return <BookingsPhone communityId={communityId} />;
}
