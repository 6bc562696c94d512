import type { QuietHours } from '@/contract/signIn';

import { keptFor } from '../frame/keptFor';
import { refuseFields } from '../frame/Refusal';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

export type Hours = Pick<QuietHours, 'start' | 'end' | 'tz'>;

const NIGHT: Hours = { start: '22:00', end: '07:00', tz: 'Asia/Kolkata' };

/**
 * India's night is the afternoon in London. Null also says that somebody has switched them off. Accounts from before there
 * were any begin with them, too.
 */
export const quietHoursOf = keptFor(
  ({ phone }: Pick<Person, 'phone'>): { quietHours: QuietHours | null } => ({
    quietHours: phone && !phone.startsWith('+91') ? null : { ...NIGHT, off: [] },
  }),
);

export const isClock = (time: unknown) => typeof time === 'string' && /^([01]\d|2[0-3]):[0-5]\d$/.test(time);

function isZone(timeZone: unknown) {
  try {
    return typeof timeZone === 'string' && Boolean(new Intl.DateTimeFormat('en', { timeZone }));
  } catch {
    return false;
  }
}

/** Hours that nobody can read would stop all reminders. */
export const checkHours = ({ start, end, tz, off }: QuietHours): QuietHours =>
  isClock(start) && isClock(end) && isZone(tz) && Array.isArray(off)
    ? { start, end, tz, off }
    : refuseFields({ path: ['quietHours'], code: 'invalid_value' });

/** Alerts wait in a person's own hours, and in those that the community sets for everybody. */
export function quietFor(world: World, { id, quietHours }: StoredCommunity, personId: string): Hours[] {
  const person = world.people.find((each) => each.id === personId);
  const own = person && quietHoursOf(person).quietHours;
  return [...(own && !own.off.includes(id) ? [own] : []), ...(quietHours ? [quietHours] : [])];
}

const minutesOf = (clock: string) => Number(clock.slice(0, 2)) * 60 + Number(clock.slice(3, 5));

function beforeOne(at: number, { start, end, tz: timeZone }: Hours) {
  const clock = new Date(at).toLocaleTimeString('en-GB', { timeZone, timeStyle: 'short' });
  const sinceStart = (time: string) => (minutesOf(time) - minutesOf(start) + 1440) % 1440;
  return sinceStart(clock) < sinceStart(end) ? at - (sinceStart(clock) + 60) * 60_000 : at;
}

/** What would wait comes an hour before the hours begin. That may lie in the other ones. */
export const beforeQuiet = (at: number, hours = [NIGHT]) => [...hours, ...hours].reduce(beforeOne, at);
