/*
 * Turns credit entries into rows to show and picks the words for them. Neighbouring entries of one
 * group are folded into a row with their summed credits, and the head and the line below it are
 * then chosen from that row.
 */
import type { CreditEntry } from '@/contract/purchases';
import type { Strings } from '@/strings/Strings';

/** The minutes of one consult are one row. */
export interface CreditRow extends CreditEntry {
  consultMinutes: number;
  refund: boolean;
}

export type CreditRowHead = 'refunded' | 'bought' | 'earned' | 'spent';

/**
 * Looks only at the last row, so the entries of a group must stand next to each other to be
 * joined. Three entries of −10 in one group give one row with credits −30 and consultMinutes 3;
 * its id and date stay those of the first.
 */
export function groupRows(entries: readonly CreditEntry[]) {
  const rows: CreditRow[] = [];
  for (const entry of entries) {
    const last = rows.at(-1);
    if (entry.group && last?.group === entry.group) {
      // The row is a copy made by the spread below, so adding to it leaves the entries of the
      // query cache as they were.
      last.credits += entry.credits;
      last.consultMinutes += 1;
    } else
      rows.push({
        ...entry,
        consultMinutes: entry.group ? 1 : 0,
        refund: entry.group?.startsWith('consult_refund:') ?? false,
      });
  }
  return rows;
}

export function creditRowHead({ refund, kind, credits }: CreditRow): CreditRowHead {
  // Refunds are tested before the sign, because credits that came back are positive and would
  // otherwise count as earned.
  if (refund || kind === 'credit_refund') return 'refunded';
  if (kind === 'credit_purchase') return 'bought';
  return credits > 0 ? 'earned' : 'spent';
}

export function creditRowMeta(
  row: CreditRow,
  words: Strings['community']['credits'],
  texts: Strings['credits'],
) {
  const kinds: Partial<Record<string, string>> = texts.kinds;
  function what() {
    // The first match wins, so a grouped row is told by its minutes whatever its kind is. Further
    // down, an expiry passes over its own description and takes the wording of its kind; a kind
    // without wording shows its raw name.
    if (row.consultMinutes > 0) return words.consult(row.consultMinutes);
    if (row.topic === 'priority_dm') return words.priority;
    if (row.kind === 'credit_purchase') return texts.pack(row.credits);
    return (row.kind === 'credit_expiry' ? undefined : row.description) ?? kinds[row.kind] ?? row.kind;
  }
  return row.payee ? `${what()} · ${row.payee}` : what();
}
