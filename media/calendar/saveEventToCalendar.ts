import { api } from '@/core/api/api';
import { WEB_URL } from '@/core/api/webUrl';
import { addToCalendar } from '@/media/calendar/addToCalendar';

export interface CalendarItem {
  /** Whose calendar text the platform is asked for; without it the text is written here. */
  source?: 'event' | 'booking';
  id: string;
  title: string;
  startsAt: string;
  /** The start again, where there is no end. */
  endsAt: string;
  location?: string | null;
}

const BEGIN = 'BEGIN:VCALENDAR';

async function platformText({ source, id }: CalendarItem) {
  if (!source) return null;
  const parseAs = 'text';
  try {
    const { data } = await (source === 'booking'
      ? api.GET('/v1/bookings/{bookingId}/calendar.ics', { params: { path: { bookingId: id } }, parseAs })
      : api.GET('/v1/events/{eventId}/calendar.ics', { params: { path: { eventId: id } }, parseAs }));
    return typeof data === 'string' && data.startsWith(BEGIN) ? data : null;
  } catch {
    return null;
  }
}

const stamp = (time: string | number) => new Date(time).toISOString().replace(/[-:]|\.\d+/g, '');

/** A line break would begin another property. */
const plain = (text: string) => text.replace(/\r\n|[,;\r\n]/g, ' ');

const ownText = ({ id, title, startsAt, endsAt, location }: CalendarItem) =>
  [
    BEGIN,
    'VERSION:2.0',
    'PRODID:-//zelmora//events//EN',
    'BEGIN:VEVENT',
    `UID:${id}@${new URL(WEB_URL).host}`,
    `DTSTAMP:${stamp(Date.now())}`,
    `DTSTART:${stamp(startsAt)}`,
    `DTEND:${stamp(endsAt)}`,
    `SUMMARY:${plain(title)}`,
    ...(location ? [`LOCATION:${plain(location)}`] : []),
    'END:VEVENT',
    'END:VCALENDAR',
  ].join('\r\n');

/** Adds an event or a booked call to the person's calendar, also while the platform cannot be reached. */
export async function saveEventToCalendar(item: CalendarItem) {
  const text = await platformText(item);
  const name = `${text ? item.source : 'event'}-${item.id.slice(0, 8)}.ics`;
  await addToCalendar({ name, data: text ?? ownText(item), title: item.title });
}
