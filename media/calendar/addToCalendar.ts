import { openOutside } from '@/device/links/openOutside';

import { saveFile } from '../saveFile';
import { type CalendarItem, itemFromIcs } from './itemFromIcs';

const CALENDAR_HOST = 'https://calendar.google.com';

const stamp = (time: Date) => time.toISOString().replaceAll(/[-:]|\.\d+/g, '');

/** The page for a new event, filled in. */
export const googleCalendarUrl = ({ title, start, end, details, location }: CalendarItem) =>
  [
    `${CALENDAR_HOST}/calendar/render?action=TEMPLATE`,
    `text=${encodeURIComponent(title)}`,
    `dates=${stamp(start)}/${stamp(end)}`,
    details && `details=${encodeURIComponent(details)}`,
    location && `location=${encodeURIComponent(location)}`,
  ]
    .filter(Boolean)
    .join('&');

interface CalendarFile {
  name: string;
  /** An iCalendar text. */
  data: string;
  /** For an event without one, and for the window that shares the file. */
  title: string;
}

/** Opens the calendar with the event. Where that cannot be done, the person gets the file. */
export async function addToCalendar({ name, data, title }: CalendarFile) {
  const item = itemFromIcs(data);
  if (item && (await openOutside(googleCalendarUrl({ ...item, title: item.title || title })))) return;
  await saveFile({ name, data, title, mimeType: 'text/calendar' });
}
