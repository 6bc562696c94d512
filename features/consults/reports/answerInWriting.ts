import type { ReportOrder } from '@/contract/consults';
import { byText } from '@/core/format/byText';

export interface AnswerInWriting {
  text: string;
  /** The order as it was when the typing began. */
  opened: ReportOrder;
  /** My words that were sent last: they may stand there, though no answer came. */
  tried?: string;
  /** What a colleague has written meanwhile, as it was shown here. */
  seen?: string;
}

/** What was written so far; a change that the buyer asks for begins with what they were sent. */
export const writtenIn = ({ draft, feedback }: ReportOrder) => draft ?? feedback ?? '';

/**
 * What was begun in time stays, and can be sent late; so does what was typed while a colleague sent theirs. A late one
 * that nobody has begun comes when it is asked for.
 */
export const waiting = (orders: readonly ReportOrder[], typed: Record<string, unknown>, asked?: string) =>
  orders
    .filter(
      ({ id, status, intakeAnswerId, draft }) =>
        intakeAnswerId &&
        (status === 'in_progress' ||
          (status === 'late_refunded' && id === asked) ||
          ((status === 'late_refunded' || status === 'delivered') && (draft || typed[id] !== undefined))),
    )
    .toSorted((a, b) => byText(a.dueAt ?? '~', b.dueAt ?? '~'));

const standsIn = (order: ReportOrder) => (writtenIn(order) || (order.deliveredAt ? 'PDF' : '')).trim();

/** What a colleague has written or sent since, and nobody has read here yet. */
export function othersWords(now: ReportOrder, { text, opened, tried, seen }: AnswerInWriting) {
  const stands = standsIn(now);
  const isAsOpened = now.deliveredAt === opened.deliveredAt && stands === standsIn(opened);
  return isAsOpened || [text, tried, seen].some((known) => known?.trim() === stands) ? null : stands;
}
