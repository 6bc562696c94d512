import type { ConsultChat } from '@/contract/consults';

/** Below this the member is asked for more credits. */
const LOW_SECONDS = 120;

/** How long a running chat has lasted, and how long the member's credits still last. */
export function meterOf(
  { session, balanceCredits, now }: Pick<ConsultChat, 'session' | 'balanceCredits' | 'now'>,
  msSinceRead: number,
) {
  const { startedAt, freeSeconds, billedMinutes, creditsPerMinute } = session;
  const ran = startedAt ? (Date.parse(now) + msSinceRead - Date.parse(startedAt)) / 1000 : 0;
  const seconds = Math.max(0, Math.floor(ran));
  const minutesLeft =
    balanceCredits !== null && creditsPerMinute > 0
      ? Math.floor(balanceCredits / creditsPerMinute)
      : Infinity;
  const secondsLeft = Math.max(0, freeSeconds + (billedMinutes + minutesLeft) * 60 - seconds);
  return {
    seconds,
    /** Of the free time at the start. */
    freeLeft: Math.max(0, freeSeconds - seconds),
    secondsLeft,
    low: secondsLeft < LOW_SECONDS,
    value: secondsLeft === Infinity ? 1 : secondsLeft / Math.max(1, seconds + secondsLeft),
  };
}

/** How long a request waits for the team, in seconds. */
export const ANSWER_SECONDS = 180;

/** What is left of it, by the platform's clock. Null while the team is in other chats: it keeps its place. */
export function waitLeft({ session, now }: Pick<ConsultChat, 'session' | 'now'>, msSinceRead: number) {
  const { createdAt, freeSince = createdAt } = session;
  if (freeSince === null) return null;
  return Math.max(0, ANSWER_SECONDS - (Date.parse(now) + msSinceRead - Date.parse(freeSince)) / 1000);
}
