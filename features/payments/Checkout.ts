/** What the gateway needs: exactly one of its two ids. */
export interface RazorpayOrderOptions {
  keyId: string;
  amountPaise: number;
  name: string;
  description?: string;
  razorpayOrderId?: string;
  razorpaySubscriptionId?: string;
  orderId?: string;
  subscriptionId?: string;
  /** The subscription renews the creator's own Pro plan. */
  planMandate?: boolean;
}

export interface PayOptions {
  /** The hosted page, even where there is a sheet. */
  forceWeb?: boolean;
  /** The way to pay that the sheet begins with. */
  method?: string;
}

/** "returned" does not mean paid: only the server knows that. */
export type CheckoutReturn = 'returned' | 'cancelled';

/** "unconfirmed" is no failure: the payment may still arrive, so nobody is asked to pay again. */
export type CheckoutOutcome = 'paid' | 'owned' | 'failed' | 'unconfirmed' | 'cancelled';

/** The order or plan whose payment is waited for. */
export type PaidFor = { orderId: string } | { subscriptionId: string };
