import type { FileAnswer } from './call';
import type { MarketKind } from './market';

export interface CreditEntry {
  id: string;
  /** "credit_purchase", "credit_refund", "credit_expiry", "credit_spend", "credit_grant" … */
  kind: string;
  /** Below zero for what was taken. */
  credits: number;
  /** Shared by the minutes of one consult. */
  group?: string;
  topic?: string;
  description?: string;
  payee?: string;
  createdAt: string;
}

/** A group that is open to me because I pay, or have paid, for something. */
export interface Entitlement {
  groupId: string;
  communityId: string;
  name: string;
  endsAt: string | null;
  /** It comes with a class by the month, and closes to whoever leaves that. */
  whileInClass?: boolean;
}

export interface Suggestion {
  productId: string;
  courseId?: string;
  communityId: string;
  communityName: string;
  name: string;
  kind: MarketKind;
  imageKey?: string;
  pricePaise?: number;
  /** The reader has put it aside. */
  saved?: boolean;
}

/** Something that a paid order has to open. */
export interface CheckedThing {
  kind: 'course' | 'group';
  id: string;
  name: string;
  open: boolean;
}

export interface OrderCheck {
  /** "missing": one of the things is not open. "unpaid": the order has no claim to anything. */
  verdict: 'ok' | 'missing' | 'unpaid';
  things: CheckedThing[];
}

/** What I have bought. The areas that sell these things describe the records. */
export interface PurchaseEndpoints {
  '/v1/me/credits': { get: { answer: { balance: number } } };
  '/v1/me/credits/history': {
    get: {
      query: { limit?: number; cursor?: string };
      answer: { entries: CreditEntry[]; nextCursor?: string | null };
    };
  };
  '/v1/me/entitlements': { get: { answer: { entitlements: Entitlement[] } } };
  '/v1/me/suggestions': { get: { answer: { suggestions: Suggestion[] } } };
  '/v1/me/orders/{orderId}/invoice.pdf': { get: { answer: FileAnswer } };
  '/v1/me/orders/{orderId}/check': { post: { answer: OrderCheck } };
  '/v1/me/orders/{orderId}/fix': { post: { answer: OrderCheck } };
  '/v1/me/subscriptions/{subscriptionId}/invoices/{invoiceId}/invoice.pdf': { get: { answer: FileAnswer } };
}
