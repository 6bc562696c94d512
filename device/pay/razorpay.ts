import { TurboModuleRegistry } from 'react-native';

import type { RazorpayPayment, SheetOptions } from './RazorpaySheet';

export function nativeCheckoutAvailable() {
  try {
    return TurboModuleRegistry.get('RNRazorpayCheckout') != null;
  } catch {
    return false;
  }
}

/** Fails with Razorpay's own account of what went wrong, which is no `Error`. */
export async function openNativeCheckout(options: SheetOptions): Promise<RazorpayPayment> {
  const { default: checkout } = await import('react-native-razorpay');
  return checkout.open(options);
}
