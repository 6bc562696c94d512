import type { DmMessage } from '@/contract/directMessage';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import { timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { EventPill } from '@/kit/marks/EventPill';
import { useNow } from '@/kit/useNow';

import { refundOf } from '../talk/refundOf';
import { replyDayLabel, replyDeadline } from './replyDeadline';

/** What became of a paid question. */
export function PriorityEvent({ item, first }: { item: DmMessage; first: string }) {
  const { dm, communityLines } = useStrings();
  const words = communityLines.dm.state;
  const { creditsSpent, repliedAt, replyWindowEndsAt } = item;
  const refund = refundOf(item);
  if (refund?.by === 'lapse')
    return (
      <EventPill
        warn
        icon="refresh"
        lead={words.refundedAuto}
        text={words.refundedLine(refund.hours, creditsSpent)}
      />
    );
  if (refund) return <EventPill warn icon="refresh" lead={words.refunded} text={`· +${creditsSpent}`} />;
  if (repliedAt)
    return (
      <EventPill icon="zap" lead={dm.priority(creditsSpent)} text={words.repliedAt(timeOf(repliedAt))} />
    );
  return replyWindowEndsAt && !item.deleted ? <Waiting endsAt={replyWindowEndsAt} first={first} /> : null;
}

function Waiting({ endsAt, first }: { endsAt: string; first: string }) {
  const strings = useStrings();
  const words = strings.communityLines.dm.state;
  // India's day, and so India's clock.
  const day = replyDayLabel(replyDeadline(endsAt, useNow()), words.replyDays);
  const text = inIndia(words.repliesBy(first, indiaClock(endsAt), day), strings);
  return <EventPill icon="clock" lead={words.waiting} text={text} />;
}
