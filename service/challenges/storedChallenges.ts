import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { DAY_MS } from '../frame/indiaDays';
import { demoChallenges } from './demoChallenges';
import type { StoredChallenge } from './StoredChallenge';

export const challengesOf = keptFor(demoChallenges);

const WEEK = 7;
const lengthOf = (days: number) => Math.ceil(days / WEEK) * WEEK;

/** The days of the run that is on. One that repeats begins anew with the week after its end. */
export function runOf(
  { startsAt, days, repeatWeekly, checkins, endedAt }: StoredChallenge,
  at: number = Date.now(),
) {
  const first = Date.parse(startsAt);
  const now = endedAt ? Date.parse(endedAt) : at;
  const since = Math.floor((now - first) / DAY_MS);
  const before = repeatWeekly && since > 0 ? since - (since % lengthOf(days)) : 0;
  return {
    start: first + before * DAY_MS,
    today: since - before + 1,
    /** The days before this run. */
    before,
    checkins: checkins
      .map((each) => ({ ...each, day: each.day - before }))
      .filter(({ day }) => day >= 1 && day <= days),
  };
}

/** Whether others may still see what was sent: until its day ends, also where the challenge was ended before. */
export function isOfToday(challenge: StoredChallenge, { day }: { day: number }) {
  const { before, today } = runOf({ ...challenge, endedAt: undefined });
  return day === before + today;
}

/** Published, and with days to come. */
export const isUnderWay = (challenge: StoredChallenge) =>
  challenge.status === 'published' && (challenge.repeatWeekly || runOf(challenge).today <= challenge.days);

/** When its runs begin, those before a moment. */
export function runStarts({ startsAt, days, repeatWeekly, endedAt }: StoredChallenge, until: number) {
  const first = Date.parse(startsAt);
  const last = endedAt ? Math.min(until, Date.parse(endedAt)) : until;
  const more = repeatWeekly ? Math.max(0, Math.ceil((last - first) / (lengthOf(days) * DAY_MS)) - 1) : 0;
  return Array.from({ length: more + 1 }, (_, run) => first + run * lengthOf(days) * DAY_MS);
}

/** All their days, counted from its start. One on which nobody could check in is nobody's to miss. */
export function daysDone({ checkins, signedUp, closedDays = [] }: StoredChallenge, who: string) {
  const own = checkins.filter(({ personId }) => personId === who).map(({ day }) => day);
  return new Set([...own, ...(own.length > 0 || signedUp.has(who) ? closedDays : [])]);
}

/** For whoever did every day of a run, once that is over; the newest. */
export function certificateOf(challenge: StoredChallenge, who: string) {
  const { id, certificate, startsAt, days } = challenge;
  if (!certificate) return null;
  const done = daysDone(challenge, who);
  const wasThere = (before: number) =>
    Array.from({ length: days }, (_, at) => before + at + 1).every((day) => done.has(day));
  for (let { before } = runOf(challenge); before >= 0; before -= lengthOf(days)) {
    const endsAt = Date.parse(startsAt) + (before + days) * DAY_MS;
    if (endsAt <= Date.now() && wasThere(before))
      return {
        code: `CH-${id.slice(0, 4)}${who.slice(0, 4)}`.toUpperCase(),
        issuedAt: new Date(endsAt).toISOString(),
      };
  }
  return null;
}

/** Days in a row up to `now`. That day itself breaks nothing: it may still come. */
export function streakOf(days: number[], now: number) {
  const last = days.includes(now) ? now : now - 1;
  let streak = 0;
  while (days.includes(last - streak)) streak += 1;
  return streak;
}

export function mustHaveDaysLeft(challenge: StoredChallenge, { today } = runOf(challenge)) {
  if (today > challenge.days) refuse(409, 'challenge.over', 'This challenge is over');
}
