import type { ApiErrorBody, FileAnswer } from './call';
import type { BundledThing, ProductKind } from './orders';
import type { PlanInterval } from './subscriptions';

/** One thing that is sold by itself, as the page that sells it shows it. */
export interface ProductForSale {
  id: string;
  kind: ProductKind;
  name: string;
  description: string | null;
  /** What the buyer gets, line by line. */
  inside: string[];
  imageKey: string | null;
  pricePaise: number;
  mrpPaise: number | null;
  /** What comes off the reader's order without a code; a code takes its place. */
  discountPaise?: number;
  /** Only a plan has one. */
  interval: PlanInterval | null;
  community: {
    id: string;
    name: string;
    creatorName: string;
    avatarKey: string | null;
    suspended: boolean;
  } | null;
  groupId: string | null;
  courseId: string | null;
  bundled?: BundledThing[];
  /** When it closes again for who buys it now. */
  openUntil?: string | null;
  credits: number | null;
  owned: boolean;
  /** Somebody has paid for it elsewhere by a number that nobody here has: it may be the reader's other one. */
  awaitsNumber?: boolean;
  /** Why the reader could not buy it now. */
  refusal?: ApiErrorBody | null;
  /** When the reader's own running plan renews. */
  renewsAt: string | null;
}

export interface CreditPack {
  productId: string;
  credits: number;
  /** On top of `credits`. */
  freeCredits: number;
  pricePaise: number;
  popular: boolean;
}

/** How a purchase has to be billed on this phone. */
export interface CheckoutBilling {
  mode?: 'razorpay' | 'play' | 'retry' | 'price_too_low';
  route?: 'store';
  /** The buyer may choose between Google Play and the app's own payment. */
  ucb?: boolean;
  androidSku?: string;
  /** Play's type of product: "subs", or anything else for what is paid once. */
  kind?: string;
  digital?: boolean;
  pricePaise: number;
  playPricePaise?: number;
  productId: string;
}

interface BillingQuestion<About = unknown> {
  get: { query: About & { platform: 'android'; country?: string }; answer: CheckoutBilling };
}

interface Redeemed {
  alreadyApplied: boolean;
}

interface PayPageQuery {
  key: string;
  amount: number;
  name: string;
  callback: string;
  description?: string;
  order?: string;
  subscription?: string;
}

export interface CheckoutEndpoints {
  '/v1/products/{productId}': { get: { answer: ProductForSale } };
  '/v1/products/{productId}/coupons/{code}': { get: { answer: { code: string; discountPaise: number } } };
  '/v1/credits/packs': { get: { answer: { packs: CreditPack[] } } };
  '/v1/checkout/billing': BillingQuestion<{ productId: string }>;
  '/v1/checkout/billing/order': BillingQuestion<{ orderId: string }>;
  '/v1/me/plan/billing': BillingQuestion;
  '/v1/orders/{orderId}/play': { post: { body: { purchaseToken: string; sku: string }; answer: Redeemed } };
  '/v1/store/purchases': {
    post: { body: { store: 'google'; productId: string; receipt: string; sku?: string }; answer: Redeemed };
  };
  /** The payment page of the web host, and what its buttons send. */
  '/pay': {
    get: { query: PayPageQuery; answer: FileAnswer };
    post: { query: PayPageQuery & { result: 'paid' | 'failed' }; answer: FileAnswer };
  };
}
