/*
 * Formats a style's price in rupees and puts it in the "from" wording when its price mode is
 * 'from'.
 */
import type { WorkStyle } from '@/contract/work';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/stringsFor';

/** "₹999", or "From ₹1,499" where a quote follows. */
export function stylePrice({ work }: Strings, style: Pick<WorkStyle, 'priceMode' | 'pricePaise'>) {
  const amount = rupees(style.pricePaise);
  return style.priceMode === 'from' ? work.mto.priceFrom(amount) : amount;
}
