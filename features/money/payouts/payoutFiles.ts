import { csvCell, csvText, typedCell } from '@/contract/agreed/csv';
import type { Payout, PayoutStatement } from '@/contract/earnings';
import { saveFile } from '@/media/saveFile';

const rupees = (paise: number) => csvCell((paise / 100).toFixed(2));
const mimeType = 'text/csv;charset=utf-8';

export const statementCsv = ({ lines }: PayoutStatement, words: Record<string, string>) =>
  csvText([
    ['date', 'what', 'description', 'order', 'amount_inr'],
    ...lines.map(({ occurredAt, kind, description, orderId, amountPaise }) => [
      csvCell(occurredAt),
      csvCell(words[kind] ?? kind),
      typedCell(description),
      csvCell(orderId),
      rupees(amountPaise),
    ]),
  ]);

/** What one payout paid for, as a file. */
export const saveStatement = (statement: PayoutStatement, words: Record<string, string>) =>
  saveFile({
    name: `payout-statement-${statement.periodTo.slice(0, 10)}.csv`,
    data: statementCsv(statement, words),
    mimeType,
    title: 'payout-statement.csv',
  });

/** A list of payouts as a file. */
export const savePayouts = (payouts: readonly Payout[]) =>
  saveFile({
    name: `payouts-${new Date().toISOString().slice(0, 10)}.csv`,
    data: csvText([
      ['date', 'status', 'utr', 'account', 'amount_inr'],
      ...payouts.map(({ scheduledFor, status, utr, account, amountPaise }) => [
        csvCell(scheduledFor),
        csvCell(status),
        csvCell(utr),
        typedCell(account?.maskedAccount),
        rupees(amountPaise),
      ]),
    ]),
    mimeType,
    title: 'payouts.csv',
  });
