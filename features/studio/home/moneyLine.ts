/*
 * Turns one ledger line into the texts of a row. `moneyLine` gets direction and paise from
 * `lineAmount` and the held part from `stillHeldPaise`; words and time come from the caller, so it
 * reads neither locale nor clock itself.
 */
import type { LedgerLine } from '@/contract/earnings';
import { type GroupedLine, lineAmount, stillHeldPaise } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import type { earnings } from '@/strings/en/earnings';

/** One movement of money as the studio shows it. */
export interface MoneyLineView {
  id: string;
  dir: 'in' | 'out';
  title: string;
  meta: string;
  amount: string;
}

/**
 * Minutes win over an item's name, so a grouped chat is named by its length and payer. Otherwise
 * null falls through from item to description to the general word for the kind.
 */
function titleOf(line: GroupedLine<LedgerLine>, words: typeof earnings) {
  const { kind, minutes, payerName, itemName, description } = line;
  if (minutes) return words.consultGroup(minutes, payerName);
  if (itemName && (kind === 'hold' || kind === 'release' || kind === 'refund'))
    return words.lineTitle[kind](itemName);
  return itemName ?? description ?? words.line[kind];
}

export function moneyLine(
  line: GroupedLine<LedgerLine>,
  words: typeof earnings,
  timeOf: (at: string) => string,
): MoneyLineView {
  const { dir, paise } = lineAmount(line);
  const heldPaise = stillHeldPaise(line);
  // With nothing held the part is empty, separator included.
  const held = heldPaise ? ` · ${words.heldPart(wholeRupees(heldPaise))}` : '';
  return {
    id: line.id,
    dir,
    title: titleOf(line, words),
    meta: `${timeOf(line.occurredAt)}${held}`,
    amount: `${dir === 'in' ? '+' : '−'}${wholeRupees(paise)}`,
  };
}
