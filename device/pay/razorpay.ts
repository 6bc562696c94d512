import { TurboModuleRegistry } from 'react-native';

import { onAppState } from '../appState';
import type { RazorpayPayment, SheetOptions } from './RazorpaySheet';

export function nativeCheckoutAvailable() {
  try {
    return TurboModuleRegistry.get('RNRazorpayCheckout') != null;
  } catch {
    return false;
  }
}

/** A sheet that has closed answers well before. */
const SILENT_MS = 5000;
/** Razorpay's word for a sheet that its payer has closed. */
const CLOSED = { code: 0 };

/**
 * Fails with Razorpay's own account of what went wrong, which is no `Error`. Many come back from their UPI app by this
 * app's icon: that closes the sheet, and Razorpay may never say so.
 */
export async function openNativeCheckout(options: SheetOptions): Promise<RazorpayPayment> {
  const { default: checkout } = await import('react-native-razorpay');
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const closed = new Promise<never>((_, reject) => {
    // The sheet has a window of its own: while it is open, the app's is never in front.
    stop = onAppState((state) => {
      clearTimeout(timer);
      if (state === 'active') timer = setTimeout(reject, SILENT_MS, CLOSED);
    });
  });
  return Promise.race([checkout.open(options), closed]).finally(() => {
    stop();
    clearTimeout(timer);
  });
}
