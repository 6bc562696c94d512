import type { ApiErrorBody } from './call';
import type { PaymentProof, UcbChoice } from './orders';

export type PlanInterval = 'month' | 'quarter' | 'year';

export type SubscriptionStatus =
  | 'pending'
  | 'active'
  | 'trialing'
  | 'past_due'
  | 'grace'
  | 'paused'
  | 'cancelled'
  | 'expired';

/** What a creator offers a member who is about to cancel. */
export type SaveOffer =
  | { kind: 'pause'; months: number }
  | { kind: 'discount'; percent: number; cycles: number };

export interface SubscriptionInvoice {
  id: string;
  number: string;
  amountPaise: number;
  /** What has gone back of it. */
  refundedPaise?: number;
  issuedAt: string;
  /** The time that it pays for. */
  interval: PlanInterval;
}

/** A member's plan for a paid group. */
export interface Subscription {
  id: string;
  communityId: string;
  productId: string;
  status: SubscriptionStatus;
  /** "payment_failed" after a renewal that did not go through. */
  state?: string;
  product: { name: string; pricePaise: number; interval: PlanInterval };
  /** None for the plan that opens a whole community. */
  group?: { id: string; name: string } | null;
  currentPeriodEnd: string;
  cancelAtPeriodEnd: boolean;
  accessUntil?: string | null;
  graceEndsAt?: string | null;
  trialEndsAt?: string | null;
  pausedUntil?: string | null;
  discount?: { percent: number; cyclesLeft: number } | null;
  saveOffer?: SaveOffer | null;
  /** It opens the community: with it end all groups and classes there, also those with a payment of their own. */
  isDoor?: boolean;
  /** While nobody can pay in its community, its days do not count: its dates move on with each day. */
  standsStill?: boolean;
  paymentMethodChangePending: boolean;
  /** "store" when Google Play bills it. */
  route?: string;
  imported: boolean;
  /** Why nobody could go on with it for money now, where that is what comes next. */
  refusal?: ApiErrorBody | null;
  /** The plan that it switches to. */
  pendingChange?: { name: string; pricePaise: number; interval: PlanInterval; startsAt: string } | null;
  /** Newest first. */
  invoices: SubscriptionInvoice[];
}

/** What the app needs to open the first payment of a plan. */
export interface SubscriptionCheckout {
  subscriptionId: string;
  keyId: string;
  amountPaise: number;
  razorpaySubscriptionId: string;
  group?: { name: string };
}

/** What the app needs to open a new way of paying for a plan. */
export interface MandateCheckout {
  keyId: string;
  amountPaise: number;
  productName: string;
  razorpaySubscriptionId: string | null;
}

interface VerifyMandate {
  post: { body: PaymentProof & { razorpaySubscriptionId: string }; answer: Record<string, never> };
}

export interface SubscriptionEndpoints {
  '/v1/me/subscriptions': { get: { answer: { subscriptions: Subscription[] } } };
  '/v1/subscriptions': {
    post: { body: { productId: string } & Partial<UcbChoice>; answer: SubscriptionCheckout };
  };
  '/v1/subscriptions/{subscriptionId}/pause': { post: { answer: Subscription } };
  '/v1/subscriptions/{subscriptionId}/resume': { post: { answer: Subscription } };
  '/v1/subscriptions/{subscriptionId}/cancel': {
    post: { body: Record<string, never>; answer: Subscription };
  };
  '/v1/subscriptions/{subscriptionId}/save-offer/accept': { post: { answer: Subscription } };
  '/v1/subscriptions/{subscriptionId}/payment-method': { post: { answer: MandateCheckout } };
  '/v1/subscriptions/{subscriptionId}/verify': VerifyMandate;
  '/v1/me/plan/auto-renew/verify': VerifyMandate;
}
