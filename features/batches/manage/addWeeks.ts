import type { BatchSession, NewClass } from '@/contract/batches';

const WEEK_MS = 604_800_000;

/** The classes of the last planned week, four times over, each a week later than before. */
export function nextFourWeeks(upcoming: readonly BatchSession[]): NewClass[] {
  const held = upcoming.filter(({ cancelledAt }) => !cancelledAt);
  const latest = Math.max(...held.map(({ startsAt }) => Date.parse(startsAt)));
  const week = held.filter(({ startsAt }) => Date.parse(startsAt) > latest - WEEK_MS);
  return [1, 2, 3, 4].flatMap((later) =>
    week.map(({ startsAt, delivery, meetingUrl }) => ({
      mode: 'one',
      startsAt: new Date(Date.parse(startsAt) + later * WEEK_MS).toISOString(),
      delivery,
      ...(delivery === 'link' && meetingUrl && { meetingUrl }),
    })),
  );
}
