import type { TestMarking } from '@/contract/tests';
import type { NicheKey } from '@/contract/niche';
import { typedNumber } from '@/core/format/typedNumber';

export interface MarkingText {
  right: string;
  /** What a wrong answer takes away. */
  wrong: string;
}

export const defaultMarking = (niche: NicheKey | null): MarkingText =>
  niche === 'exam_prep' ? { right: '2', wrong: '0.66' } : { right: '1', wrong: '0' };

/** Null for what is no number. With or without a minus, a wrong answer takes marks away. */
export function markingOf({ right, wrong }: MarkingText): TestMarking | null {
  const [correct, less] = [typedNumber(right), typedNumber(wrong || '0')];
  if (correct === '' || correct <= 0 || less === '') return null;
  return { correct, wrong: 0 - Math.abs(less), skipped: 0 };
}
