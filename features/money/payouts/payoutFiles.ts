import { csvCell, csvText, typedCell } from '@/contract/agreed/csv';
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Payout, PayoutStatement } from '@/contract/earnings';
import { momentNow } from '@/core/clock/platformTime';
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

/** The day that a payout stands under, as in the bank's own statement. */
export const dayOf = ({ paidAt, scheduledFor }: Payout) => paidAt ?? scheduledFor;

export const payoutsCsv = (payouts: readonly Payout[]) =>
  csvText([
    ['date', 'status', 'utr', 'account', 'amount_inr'],
    ...payouts.map((payout) => [
      csvCell(indiaDate(Date.parse(dayOf(payout)))),
      csvCell(payout.status),
      csvCell(payout.utr),
      typedCell(payout.account?.maskedAccount),
      rupees(payout.amountPaise),
    ]),
  ]);

/** A list of payouts as a file. */
export const savePayouts = (payouts: readonly Payout[]) =>
  saveFile({
    name: `payouts-${momentNow().slice(0, 10)}.csv`,
    data: payoutsCsv(payouts),
    mimeType,
    title: 'payouts.csv',
  });
