import type { LiveSession } from '@/contract/live';
import { platformTime } from '@/core/clock/platformTime';
import { byText } from '@/core/format/byText';

/** A host may be this late. */
export const LIVE_GRACE_MS = 7_200_000;
/** After this long, a host has forgotten to end the session. */
export const LIVE_STALE_MS = 21_600_000;

type Timed = Pick<LiveSession, 'status' | 'scheduledAt' | 'startedAt'>;

export const isOnNow = ({ status, startedAt }: Timed, now: number) =>
  status === 'live' && (!startedAt || Date.parse(startedAt) > now - LIVE_STALE_MS);

/** Planned, and nobody is later than a host may be. */
export const isComing = ({ status, scheduledAt }: Timed, now: number) =>
  status === 'scheduled' && (!scheduledAt || Date.parse(scheduledAt) > now - LIVE_GRACE_MS);

/** What belongs to an event or a class can start again until its hour: to end it then costs nobody anything. */
export const isTrial = ({ partOf, scheduledAt }: Pick<LiveSession, 'partOf' | 'scheduledAt'>) =>
  partOf !== null && scheduledAt !== null && Date.parse(scheduledAt) > platformTime();

/** Those that are on now, then those to come, soonest first. */
export function upcomingLive<Session extends Timed>(sessions: readonly Session[] | undefined, now: number) {
  const sorted = (sessions ?? []).toSorted((a, b) => byText(a.scheduledAt ?? '', b.scheduledAt ?? ''));
  return [...sorted.filter((each) => isOnNow(each, now)), ...sorted.filter((each) => isComing(each, now))];
}
