export interface CalendarItem {
  title: string;
  start: Date;
  end: Date;
  details?: string;
  location?: string;
}

const HOUR_MS = 3_600_000;
const IN_UTC = /^(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z$/;

function timeIn(value: string) {
  const time = new Date(IN_UTC.test(value) ? value.replace(IN_UTC, '$1-$2-$3T$4:$5:$6Z') : NaN);
  return Number.isNaN(time.getTime()) ? null : time;
}

/** In one go: an escaped backslash before an "n" is no line break. */
const unescaped = (value: string) =>
  value.replaceAll(/\\([nN,;\\])/g, (_, sign: string) => (/n/i.test(sign) ? '\n' : sign));

/** The event of an iCalendar text; null unless its start is given in UTC. */
export function itemFromIcs(text: string): CalendarItem | null {
  const lines = text.replaceAll(/\r?\n[ \t]/g, '').split(/\r?\n/);
  const valueOf = (name: string) => {
    const line = lines.find((each) => each.startsWith(`${name}:`) || each.startsWith(`${name};`)) ?? '';
    return unescaped(line.slice(line.indexOf(':') + 1)).trim();
  };
  const start = timeIn(valueOf('DTSTART'));
  return (
    start && {
      title: valueOf('SUMMARY'),
      start,
      end: timeIn(valueOf('DTEND')) ?? new Date(start.getTime() + HOUR_MS),
      details: valueOf('URL') || valueOf('DESCRIPTION') || undefined,
      location: valueOf('LOCATION') || undefined,
    }
  );
}
