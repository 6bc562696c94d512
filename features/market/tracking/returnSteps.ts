import type { MarketOrder, OrderReturn } from '@/contract/marketOrders';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { shortDate, shortDateTime } from '@/core/format/shortDate';
import type { StepItem } from '@/kit/rows/StepLine';
import type { Strings } from '@/strings/Strings';

type Texts = Strings['community']['orders']['state'];

/** How a return stands, and its three steps: asked, sent back, refunded. */
export function returnSteps(order: MarketOrder, back: OrderReturn, creator: string, texts: Texts) {
  const isAsked = back.status === 'requested';
  const isRefunded = back.status === 'refunded';
  const isKept = isRefunded && !back.returnAddress && !back.receivedAt;
  const isBack = isKept || back.receivedAt !== null;
  const approvedAt = order.events.find(({ status }) => status === 'return_approved')?.at ?? back.decidedAt;
  const amount = back.refundPaise ?? back.refundDuePaise;
  const postBy = back.postBy && texts.postBy(shortDate(back.postBy));

  const refundedAt =
    isRefunded && order.events.findLast(({ status }) => status === 'refunded' || status === 'returned')?.at;

  let head = { title: texts.approvedTitle, line: `${texts.approvedLine} ${texts.noAnswerLine}` };
  if (isAsked) head = { title: texts.askedTitle, line: `${texts.askedLine(creator)} ${texts.noAnswerLine}` };
  if (isBack) head = { title: texts.receivedTitle, line: texts.receivedLine };
  if (isRefunded) head = { title: texts.refundedTitle, line: texts.refundedLine };

  const sendBack = isAsked ? 'next' : 'now';
  const refund = isBack ? 'now' : 'next';
  const steps: StepItem[] = [
    isAsked
      ? { title: texts.stepAsked(creator), meta: texts.askedOn(shortDateTime(back.createdAt)), state: 'now' }
      : { title: texts.stepApproved(creator), meta: approvedAt && shortDateTime(approvedAt), state: 'done' },
    {
      title: isKept ? texts.stepKept : isBack ? texts.stepBack : texts.stepSend,
      meta: isBack
        ? back.receivedAt && shortDate(back.receivedAt)
        : [postBy, back.returnAddress].filter(Boolean).join('\n'),
      selectable: true,
      state: isBack ? 'done' : sendBack,
    },
    {
      title: amount ? texts.stepRefundOf(rupees(amount)) : texts.stepRefund,
      meta: dotted(refundedAt && shortDate(refundedAt), texts.refundWay),
      state: isRefunded ? 'done' : refund,
    },
  ];
  return { head, steps, isRefunded };
}
