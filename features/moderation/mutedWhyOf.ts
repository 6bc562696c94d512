import type { ModerationDecision, ModerationRecord } from '@/contract/moderation';
import { platformTime } from '@/core/clock/platformTime';

/** A mute that follows a strike is decided within this time. */
const SAME_MS = 60_000;

/** The words of a post that a decision rests on. */
export const evidenceText = ({ evidence }: Pick<ModerationDecision, 'evidence'>) =>
  (evidence?.hits ?? [])
    .map(({ match }) => match)
    .filter(Boolean)
    .join(' · ');

/** What a decision rests on: the words that broke a rule, or what the team wrote. */
export function whyOf(decision: Pick<ModerationDecision, 'evidence' | 'action' | 'reason'>) {
  const { action, reason } = decision;
  const found = evidenceText(decision);
  if (found) return `"${found}"`;
  return action === 'warn' && reason ? `"${reason}"` : (reason ?? '');
}

/** What keeps somebody from posting: of several mutes the longest, which is not always the newest. */
export function runningMute({ decisions, standing }: ModerationRecord) {
  const mutes = decisions.filter(({ action, overturned }) => action === 'mute' && !overturned);
  return mutes.find(({ until }) => until && until === standing.mutedUntil) ?? mutes[0];
}

type Words = (strikes: number, days: number, why: string) => string;

/** Why somebody may not post for now. */
export function mutedWhyOf(
  record: ModerationRecord | undefined,
  decision: ModerationDecision | null,
  words: Words,
): string | null {
  if (!record) return null;
  const { standing, decisions } = record;
  if (!decision) return standing.statusReason ?? null;
  const at = Date.parse(decision.createdAt);
  const strike = decisions.find(
    ({ strikeNumber, createdAt }) => strikeNumber && Math.abs(Date.parse(createdAt) - at) < SAME_MS,
  );
  const why = strike && whyOf(strike);
  return why ? words(standing.strikes, standing.strikeDays, why) : decision.reason;
}

/** A time that is still to come. */
export const stillMuted = (until: string | null | undefined, now = platformTime()) =>
  until && Date.parse(until) > now ? until : null;
