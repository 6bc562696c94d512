import type { ModerationDecision } from '@/contract/moderation';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** The automatic check decided, it was working, and a person has been asked. */
export const isWithPerson = ({ decidedBy, ai, appeal }: ModerationDecision) =>
  decidedBy === 'model' && ai !== null && !ai.down && appeal?.status === 'open';

/** Says that no machine has the last word. */
export function AiReviewCard({ decision: { appeal } }: { decision: ModerationDecision }) {
  const { trust } = useStrings().community;
  return (
    <Note
      kitIcon="clock"
      tone="gold"
      title={trust.aiTitle}
      text={trust.aiBody(shortDate(appeal!.escalateAt))}
    />
  );
}
