import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

export const firstLine = (text: string | null | undefined) => text?.split('\n')[0]?.trim() ?? '';

/** Null for what costs nothing. */
export const amountOf = (paise: number | null | undefined) => (paise && paise > 0 ? rupees(paise) : null);

export const priceOf = (paise: number | null | undefined, { courses }: Pick<Strings, 'courses'>) =>
  amountOf(paise) ?? courses.free;
