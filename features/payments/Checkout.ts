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

/** What a payment is for: an order, a new plan, or the renewal of a plan whose payment had failed. */
export type PaidFor = { orderId: string } | { subscriptionId: string } | { renewalOf: string };

/** "cancelled": it was given up before any money came. */
export type Verdict = 'paid' | 'failed' | 'cancelled';
