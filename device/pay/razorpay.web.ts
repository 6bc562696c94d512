/*
 * Offers no native checkout in a browser; opening one anyway rejects.
 */
import type { RazorpayPayment, SheetOptions } from './RazorpaySheet';

export const nativeCheckoutAvailable = () => false;

export const openNativeCheckout = (_options: SheetOptions): Promise<RazorpayPayment> =>
  Promise.reject(new Error('A browser has no payment sheet'));
