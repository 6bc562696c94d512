import type { EarningsSummary, LedgerLine } from '@/contract/earnings';
import type { GroupedLine } from '@/core/format/ledgerLines';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';

import { statementMeta, statementTitle } from './ledgerWords';

/** What a statement says of each of its lines. */
export function useLineText({ payoutAccount: account }: EarningsSummary) {
  const { earnings, manageTab } = useStrings();
  const { money } = manageTab.wide;
  return (line: GroupedLine<LedgerLine>) => ({
    title: line.minutes
      ? earnings.consultGroup(line.minutes, line.payerName)
      : statementTitle(line, account, earnings, money),
    meta: statementMeta(line, shortDateTime(line.occurredAt), account, earnings, money),
  });
}
