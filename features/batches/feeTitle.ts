import type { BatchFee } from '@/contract/batches';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

export interface FeeKind {
  oneTime?: boolean;
  /** For an instalment. */
  part?: { n: number; of: number };
}

/** What a fee is for: the first class, a part, all of the class, or else its month. */
export function feeTitle(
  { forFirstClass, amountPaise }: Pick<BatchFee, 'forFirstClass' | 'amountPaise'>,
  { oneTime, part }: FeeKind,
  month: string,
  texts: Strings['batches'],
) {
  const amount = rupees(amountPaise);
  if (forFirstClass) return texts.feeTitleFirstClass(amount);
  if (part) return texts.feeTitlePart(part.n, part.of, amount);
  return oneTime ? texts.feeTitleOnce(amount) : month;
}
