import type { ModerationDecision } from '@/contract/moderation';
import { shortDate } from '@/core/format/shortDate';
import { decisionReasonText } from '@/features/moderation/decisionReasonText';
import type { StepItem } from '@/kit/rows/StepLine';
import type { Strings } from '@/strings/Strings';

type Words = Pick<Strings, 'moderation' | 'modq'>;

export const actionWord = ({ action }: Pick<ModerationDecision, 'action'>, { moderation }: Words) =>
  (moderation.action as Record<string, string>)[action] ?? action;

/** What happened first, and what came of asking about it. */
export function appealSteps(decision: ModerationDecision, words: Words, reversed = 'reversed'): StepItem[] {
  const { page, because, appealStatus } = words.moderation;
  const { reason, createdAt, overturned, appeal } = decision;
  const happened = page.happened(actionWord(decision, words), shortDate(createdAt));
  const steps: StepItem[] = [
    {
      title: overturned ? `${happened} · ${reversed}` : happened,
      meta: reason ? because(decisionReasonText(reason, words.modq)) : null,
      state: 'done',
    },
  ];
  if (!appeal) return steps;
  const { status, text, decidedAt, decisionNote, escalateAt } = appeal;
  const statuses: Record<string, string> = appealStatus;
  steps.push({ title: page.appealed(shortDate(appeal.createdAt)), meta: text, state: 'done' });
  if (decidedAt) steps.push({ title: statuses[status] ?? status, meta: decisionNote, state: 'done' });
  else
    steps.push({
      // The date by which the team should have answered is over.
      title: status === 'platform' ? appealStatus.platform : page.decisionBy(shortDate(escalateAt)),
      meta: page.replyHere,
      state: 'now',
    });
  return steps;
}
