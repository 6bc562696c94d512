/** The options of Razorpay's checkout, under its own names. */
export interface SheetOptions {
  /**
   * Only these fields are required; description, contact details and the ids of what is paid may
   * be left out.
   */
  key: string;
  currency: 'INR';
  name: string;
  description?: string;
  subscription_id?: string;
  order_id?: string;
  amount?: number;
  prefill: { contact?: string; email?: string; name?: string; method?: string };
  theme: { color: string };
  retry: { enabled: boolean };
}

/**
 * Any field may be missing, so check those you need first.
 */
export interface RazorpayPayment {
  razorpay_payment_id?: string;
  razorpay_signature?: string;
  razorpay_order_id?: string;
  razorpay_subscription_id?: string;
}
