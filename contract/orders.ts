/** What a thing is to billing: digital goods fall under Google Play's rules, the others do not. */
export type ProductKind =
  | 'course'
  | 'digital'
  | 'credits'
  | 'subscription'
  | 'tip'
  | 'physical'
  | 'ticket'
  | 'booking'
  | 'custom_service';

/** "refunded" only once all of it has gone back. */
export type OrderStatus =
  | 'pending'
  | 'paid'
  | 'packed'
  | 'shipped'
  | 'delivered'
  | 'failed'
  | 'cancelled'
  | 'return_requested'
  | 'returned'
  | 'refunded';

export interface OrderFile {
  name: string;
  mimeType: string;
  sizeBytes: number;
}

/** One thing in a bundle. */
export interface BundledThing {
  productId: string;
  name: string;
  /** Of the shop, or a course or a membership. */
  kind: string;
}

export interface OrderItem {
  id: string;
  productId: string;
  kind: ProductKind;
  name: string;
  variantLabel: string | null;
  quantity: number;
  unitPricePaise: number;
  /** The seller's own word for the thing: "Preset pack". */
  kindWord: string | null;
  /** For whom a plan was bought as a gift: the number or name that the buyer typed. */
  giftFor?: string;
  /** That gift has not been handed over: it can still go to somebody else. */
  giftWaits?: boolean;
  file: OrderFile | null;
  /** The files of an item that has several; each is fetched by its `part`. */
  parts?: { part: string; name: string; file: OrderFile | null }[];
  downloadable: boolean;
  /** What was in a bundle when it was paid: its seller may change it later, or take it out of the shop. */
  bundled?: BundledThing[];
  /** The packs of prompts in it, while they are the buyer's. */
  packs?: { productId: string; name: string }[];
  /** What else of a bundle opens in the app, while it is the buyer's: its courses, programs, tests and reviews. */
  opens?: { productId: string; name: string; courseId: string | null }[];
  /** The buyer has it without a file: a program, a course in a bundle, prompts. */
  opensByItself?: boolean;
}

/** One purchase, as its buyer sees it. */
export interface Order {
  id: string;
  number: string | null;
  status: OrderStatus;
  /** None for what the platform itself sells. */
  communityId?: string | null;
  items: OrderItem[];
  discountPaise: number;
  /** Delivery, and the wrapping of a gift. */
  shippingPaise: number;
  giftWrap?: boolean;
  totalPaise: number;
  refundedPaise: number;
  couponCode: string | null;
  paymentMethod: string | null;
  /** An unpaid order is held for 24 hours from here. */
  createdAt: string;
  paidAt?: string | null;
  invoiceNumber?: string | null;
  /** As the invoice names them. */
  sellerName?: string;
  invoiceBuyer?: { gstin: string; company: string } | null;
  /** A paid report has a page of its own, also for who has left. */
  reportId?: string | null;
  /** The request whose price this is, while it is unpaid: its page says by when the work is ready. */
  workId?: string | null;
}

export interface OrderListPage {
  orders: Order[];
  nextBefore?: string | null;
}

/** What the app needs to open the payment of an order. */
export interface OrderCheckout {
  orderId: string;
  keyId: string;
  amountPaise: number;
  razorpayOrderId: string;
  product: { name: string };
}

/** With nothing to pay it is the buyer's at once. */
export type PlacedOrder = (OrderCheckout & { free: false }) | { orderId: string; free: true };

/** The buyer chose the app's own payment over Google Play's. */
export interface UcbChoice {
  externalTransactionToken: string;
  buyerState: string;
}

export interface PaymentProof {
  razorpayPaymentId: string;
  signature: string;
}

type Accepted = Record<string, never>;

export interface OrderEndpoints {
  '/v1/orders': {
    post: {
      body: {
        productId: string;
        communityId?: string;
        couponCode?: string;
        fromPostId?: string;
      } & Partial<UcbChoice>;
      answer: PlacedOrder;
    };
  };
  '/v1/orders/{orderId}': { get: { answer: Order } };
  /** Opens an unpaid order for payment once more. */
  '/v1/orders/{orderId}/pay': { post: { answer: OrderCheckout } };
  '/v1/orders/{orderId}/choice': { post: { body: UcbChoice; answer: Accepted } };
  '/v1/orders/{orderId}/verify': {
    post: { body: PaymentProof & { razorpayOrderId: string }; answer: Accepted };
  };
  '/v1/me/orders': {
    get: {
      query: {
        limit?: number;
        hideAbandoned?: boolean;
        invoiced?: boolean;
        communityId?: string;
        before?: string;
      };
      answer: OrderListPage;
    };
  };
  /** Only an unpaid one. */
  '/v1/me/orders/{orderId}/cancel': { post: { answer: Order } };
  '/v1/me/orders/count': { get: { query: { hideAbandoned?: boolean }; answer: number } };
}
