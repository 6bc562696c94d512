import { SaidError } from '@/core/api/SaidError';
import { rupees } from '@/core/format/rupees';
import { activeLocale } from '@/core/locale/activeLocale';
import { stringsFor } from '@/strings/stringsFor';

import { readAgainWhenPaid } from './readAgainWhenPaid';

/** Nobody is led to pay more than the pressed button named: its page shows the new sum first. */
export function mustNotCostMore(amountPaise: number, shownPaise: number | undefined) {
  if (shownPaise === undefined || shownPaise >= amountPaise) return;
  readAgainWhenPaid();
  throw new SaidError(stringsFor(activeLocale()).checkout.order.repriced(rupees(amountPaise)));
}
