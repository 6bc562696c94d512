/*
 * Shows the three finished steps of a refunded order: paid, due time passed, money returned.
 */
import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { dayTime } from '../consultTimes';

/** The story of an order that was paid back. */
export function LateSteps({ o }: { o: ReportOrder }) {
  const { c } = useTheme();
  const {
    consult,
    nicheA: { consult: words },
  } = useStrings();
  // Dates that are missing leave their meta out. In the first step the filter drops an absent
  // payment date, so the order number stands alone without the dot. The middle step passes a red
  // titleNode besides its plain title.
  return (
    <StepLine
      flushEnd
      steps={[
        {
          state: 'done',
          title: words.paidAndSent,
          meta: [o.paidAt && dayTime(o.paidAt), consult.orderNo(o.id)].filter(Boolean).join(' · '),
        },
        {
          state: 'done',
          title: words.duePassed,
          titleNode: <Text style={[typeStyle('row'), { color: c.red.ink }]}>{words.duePassed}</Text>,
          meta: o.dueAt && words.duePassedMeta(dayTime(o.dueAt)),
        },
        { state: 'done', title: words.refunded, meta: o.refundedAt && dayTime(o.refundedAt) },
      ]}
    />
  );
}
