import { replyFile } from '../frame/Reply';

interface Entry {
  id: string;
  title: string;
  startsAt: string;
  endsAt: string;
  location?: string | null;
  url?: string;
}

const stamp = (time: string) => time.replace(/[-:]|\.\d+/g, '');

const escaped = (text: string) => text.replace(/[\\,;]/g, '\\$&').replace(/\r\n?|\n/g, '\\n');

export function calendarFile({ id, title, startsAt, endsAt, location, url }: Entry) {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//zelmora//events//EN',
    'BEGIN:VEVENT',
    `UID:${id}@zelmora`,
    `DTSTAMP:${stamp(new Date().toISOString())}`,
    `DTSTART:${stamp(startsAt)}`,
    `DTEND:${stamp(endsAt)}`,
    `SUMMARY:${escaped(title)}`,
    location && `LOCATION:${escaped(location)}`,
    url && `URL:${url}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return replyFile(`${lines.filter(Boolean).join('\r\n')}\r\n`, 'text/calendar; charset=utf-8');
}
