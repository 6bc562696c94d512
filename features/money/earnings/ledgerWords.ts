import type { LedgerLine } from '@/contract/earnings';
import { stillHeldPaise } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { Strings } from '@/strings/Strings';

type Words = Strings['earnings'];
type MoneyWords = Strings['manageTab']['wide']['money'];

/** What the fixed kinds are called; the server describes those that are new. */
export function lineTitle({ kind, itemName, description }: LedgerLine, { lineTitle: titles }: Words): string {
  if (kind === 'sale' || kind === 'hold' || kind === 'release' || kind === 'refund')
    return titles[kind](itemName);
  return Object.hasOwn(titles, kind) ? titles[kind] : (description ?? kind);
}

/** Before the time of a line. */
export function lineWord({ kind, holdReason }: LedgerLine, words: Words): string | null {
  if (kind === 'release') return words.readyNow;
  return kind === 'hold' && holdReason ? (words.reasonWord[holdReason] ?? null) : null;
}

const storePart = ({ storeFeePaise, storeFeeStore }: LedgerLine, words: Words) =>
  storeFeePaise && storeFeeStore ? words.storeFeeLine(storeFeeStore, rupees(Math.abs(storeFeePaise))) : null;

const joined = (parts: (string | null | undefined | false)[]) => parts.filter(Boolean).join(' · ');

/** Under the amount of a line: what was held or taken of it. */
export const lineParts = (line: LedgerLine, words: Words) =>
  joined([
    stillHeldPaise(line) !== 0 && words.heldPart(rupees(line.heldPaise)),
    storePart(line, words),
    line.gatewayChargePaise ? words.gatewayChargeLine(rupees(line.gatewayChargePaise)) : null,
  ]);

/** A statement tells the creator's whole share of a line: what is held of it stands in its words. */
export const sharePaise = ({ availablePaise, heldPaise }: Pick<LedgerLine, 'availablePaise' | 'heldPaise'>) =>
  availablePaise + heldPaise;

export const signedRupees = (paise: number) => (paise < 0 ? `−${rupees(-paise)}` : `+${rupees(paise)}`);

/** Money that is held or released moves between two pots: without a sign, nobody counts it a second time. */
export const statementAmount = (line: LedgerLine) =>
  line.kind === 'release' || line.kind === 'hold'
    ? rupees(Math.abs(line.availablePaise))
    : signedRupees(sharePaise(line));

const STATEMENT_ICONS: Partial<Record<LedgerLine['kind'], KitIconName>> = {
  payout: 'arrowout',
  payout_reversal: 'arrowin',
  refund: 'refresh',
  chargeback: 'alert',
  adjustment: 'percent',
};
export const statementIcon = ({ kind }: LedgerLine) => STATEMENT_ICONS[kind];

export function statementTitle(line: LedgerLine, words: Words, money: MoneyWords): string {
  if (line.kind === 'sale') return line.itemName ?? words.lineTitle.sale(null);
  if (line.kind === 'payout') return line.account?.kind === 'upi' ? money.paidToUpi : money.paidToBank;
  return lineTitle(line, words);
}

const heldPart = ({ heldPaise, holdReason }: LedgerLine, words: Words, money: MoneyWords) => {
  if (heldPaise <= 0) return null;
  return holdReason === 'delivery_pending' ? money.heldTill : words.heldPart(wholeRupees(heldPaise));
};

export const statementMeta = (line: LedgerLine, time: string, words: Words, money: MoneyWords) =>
  joined([
    line.kind === 'payout' && line.account?.maskedAccount,
    time,
    (line.kind === 'sale' || line.kind === 'refund') &&
      line.feeBps !== null &&
      money.feeRate(Math.round(line.feeBps / 10) / 10),
    heldPart(line, words, money),
    storePart(line, words),
    (line.gatewayChargePaise ?? 0) > 0 && words.gatewayChargeLine(rupees(line.gatewayChargePaise!)),
  ]);
