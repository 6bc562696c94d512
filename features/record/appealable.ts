import { APPEAL_MS } from '@/contract/agreed/waits';
import type { ModerationAppeal, ModerationDecision } from '@/contract/moderation';
import { platformTime } from '@/core/clock/platformTime';

/** Each decision can be asked about once, unless nothing is left to undo. */
export const appealable = ({ appeal, overturned, action }: ModerationDecision) =>
  !appeal && !overturned && !['allow', 'unmute'].includes(action);

/** What can be asked about now. Whoever is banned asks about that first: a post that is back up lets nobody in. */
export function askable(decisions: readonly ModerationDecision[]) {
  const open = decisions.filter(appealable);
  const bans = open.filter(({ action }) => action === 'ban');
  return bans.length > 0 ? bans : open;
}

/** An appeal as it will stand once the platform has it. */
export function sentAppeal(
  decision: ModerationDecision,
  text: string,
  now = platformTime(),
): ModerationAppeal {
  const { id, action, reason, decidedBy, ai, subjectId, subjectKind } = decision;
  return {
    id: `sending-${id}`,
    decisionId: id,
    decision: { action, reason, decidedBy, ai, subjectId, subjectKind },
    status: 'open',
    text,
    createdAt: new Date(now).toISOString(),
    decidedAt: null,
    decisionNote: null,
    escalateAt: new Date(now + APPEAL_MS).toISOString(),
  };
}
