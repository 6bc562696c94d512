import type { LedgerLine } from '@/contract/earnings';
import type { GroupedLine } from '@/core/format/ledgerLines';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';

import { statementMeta, statementTitle } from './ledgerWords';

/** What a statement says of each of its lines. */
export function useLineText() {
  const { earnings, manageTab } = useStrings();
  const { money } = manageTab.wide;
  return (line: GroupedLine<LedgerLine>) => ({
    title: line.minutes
      ? earnings.consultGroup(line.minutes, line.payerName)
      : statementTitle(line, earnings, money),
    meta: statementMeta(line, shortDateTime(line.occurredAt), earnings, money),
  });
}
