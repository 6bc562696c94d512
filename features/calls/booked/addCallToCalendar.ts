import type { CallBooking } from '@/contract/bookings';
import { WEB_URL } from '@/core/api/webUrl';
import { saveEventToCalendar } from '@/media/calendar/saveEventToCalendar';
import { showToast } from '@/kit/dialogs/showToast';

import { bookingPath } from '../callHrefs';

/** Its link may change, and somebody else may be in the room before: the page of the call knows. */
export const addCallToCalendar = ({ id, communityId, type, with: other, startsAt, endsAt }: CallBooking) =>
  saveEventToCalendar({
    source: 'booking',
    id,
    title: `${type.title} · ${other.name}`,
    startsAt,
    endsAt,
    location: WEB_URL + bookingPath(communityId, id),
  }).catch((error: Error) => showToast(error));
