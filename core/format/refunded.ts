import type { Strings } from '@/strings/Strings';

import { rupees } from './rupees';

/** "₹500 refunded": stands beside every sum of which a part has gone back. */
export const refundedWords = (refundedPaise: number | undefined, { orders }: Pick<Strings, 'orders'>) =>
  refundedPaise ? orders.refunded(rupees(refundedPaise)) : null;
