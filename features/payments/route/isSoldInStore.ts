import { PAY_PLATFORM } from '@/device/pay/payPlatform';

import { askWithRetry, checkoutBilling } from './billingQuestions';
import { payRoute } from './payRoute';

/** Whether this phone's store sells the product itself: only the product's own page can buy it then. */
export async function isSoldInStore(productId: string, kinds: readonly string[]) {
  if (PAY_PLATFORM !== 'android') return false;
  const billing = await askWithRetry(() => checkoutBilling(productId));
  return payRoute({ platform: PAY_PLATFORM, kinds, billing }) === 'store';
}
