import type { CallBooking } from '@/contract/bookings';
import { saveEventToCalendar } from '@/media/calendar/saveEventToCalendar';
import { showToast } from '@/kit/dialogs/showToast';

export const addCallToCalendar = ({ id, type, with: other, startsAt, endsAt, meetingUrl }: CallBooking) =>
  saveEventToCalendar({
    source: 'booking',
    id,
    title: `${type.title} · ${other.name}`,
    startsAt,
    endsAt,
    location: meetingUrl,
  }).catch((error: Error) => showToast(error));
