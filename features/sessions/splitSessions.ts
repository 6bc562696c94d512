import type { Event } from '@/contract/event';
import { byText } from '@/core/format/byText';

/** Online events: the next one first, and of those that are over the last. One that is running can still be joined. */
export function splitSessions(events: readonly Event[], now: number) {
  const sessions = events
    .filter(({ kind, archived }) => kind === 'online' && !archived)
    .toSorted((a, b) => byText(a.startsAt, b.startsAt));
  const isPast = ({ startsAt, endsAt }: Event) => Date.parse(endsAt ?? startsAt) <= now;
  return { upcoming: sessions.filter((event) => !isPast(event)), past: sessions.filter(isPast).toReversed() };
}
