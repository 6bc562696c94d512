import type { Challenge } from '@/contract/challenge';
import { platformTime } from '@/core/clock/platformTime';

const DAY = 86_400_000;

type Phase = 'draft' | 'upcoming' | 'running' | 'ended';

export function phaseOf({ status, today, days }: Pick<Challenge, 'status' | 'today' | 'days'>): Phase {
  if (status === 'draft') return 'draft';
  if (status === 'ended' || today > days) return 'ended';
  return today < 1 ? 'upcoming' : 'running';
}

const turnOf = ({ me }: Pick<Challenge, 'me'>) => (me.joined ? Number(me.doneToday) : 2);

/** Where the reader has yet to check in today, then where they have, then those without them. */
export const dueFirst = <C extends Pick<Challenge, 'me'>>(running: readonly C[]) =>
  running.toSorted((a, b) => turnOf(a) - turnOf(b));

/** The group that hears of it from its own post of the day. One that starts later has none yet. */
export const postedIn = (challenge: Pick<Challenge, 'status' | 'today' | 'days' | 'groupId'>) =>
  phaseOf(challenge) === 'running' ? challenge.groupId : null;

/** Signed up or withdrawn. */
export function flipSignUp(challenge: Challenge, signedUp: boolean): Challenge {
  if (challenge.me.signedUp === signedUp) return challenge;
  return {
    ...challenge,
    signedUp: Math.max(0, challenge.signedUp + (signedUp ? 1 : -1)),
    me: { ...challenge.me, signedUp },
  };
}

/** The member was there today. A second time on one day changes no streak. */
export function checkedIn(challenge: Challenge): Challenge {
  const { me, today, participants } = challenge;
  const isNew = !me.completedDays.includes(today);
  return {
    ...challenge,
    participants: participants + Number(!me.joined),
    me: {
      ...me,
      joined: true,
      doneToday: true,
      streak: !isNew ? me.streak : me.completedDays.includes(today - 1) ? me.streak + 1 : 1,
      completedDays: isNew ? [...me.completedDays, today] : me.completedDays,
    },
  };
}

/** Whether a check-in without an answer is there. Sums of kilometres may differ in their last digits. */
export const hasArrived = (
  { me, today }: Pick<Challenge, 'me' | 'today'>,
  now: Challenge['me'],
  amount = Infinity,
) => (me.doneToday ? now.total > me.total + amount - 0.001 : now.completedDays.includes(today));

export const dayNumber = (startsAt: string, now = platformTime()) =>
  Math.floor((now - Date.parse(startsAt)) / DAY) + 1;

/** What was read some days ago, as it stands now: as far as this phone knows, nobody has been there today. */
export function daysLater(challenge: Challenge, days: number): Challenge {
  if (days <= 0 || challenge.status !== 'published') return challenge;
  const today = challenge.today + days;
  const todayTemplate = challenge.dayTemplates.find(({ day }) => day === today) ?? null;
  const me = { ...challenge.me, doneToday: false };
  return { ...challenge, today, todayTemplate, checkedInToday: 0, todayCheckins: [], me };
}

/** The beginning of the last day. */
export const lastDay = ({ runStartsAt, days }: Pick<Challenge, 'runStartsAt' | 'days'>) =>
  Date.parse(runStartsAt) + (days - 1) * DAY;

/** When one that repeats begins anew, with the next week; null while a run is on, and for all others. */
export function nextRun({ status, repeatWeekly, runStartsAt, today, days }: Challenge) {
  if (status !== 'published' || !repeatWeekly || today <= days) return null;
  return Date.parse(runStartsAt) + Math.ceil(days / 7) * 7 * DAY;
}

/** An end that can be taken back: until its last day would have been over. */
export const earlyEnd = ({ endedAt, repeatWeekly, endsAt }: Challenge, now: number) =>
  endedAt && (repeatWeekly || now < Date.parse(endsAt)) ? endedAt : null;

/** When the platform's `today` moves on. */
export const dayEnd = ({ runStartsAt, today }: Pick<Challenge, 'runStartsAt' | 'today'>) =>
  Date.parse(runStartsAt) + today * DAY;
