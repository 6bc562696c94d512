import type { Address } from './address';
import type { Order } from './orders';

export interface OrderReturn {
  id: string;
  reason: string;
  status: 'requested' | 'approved' | 'refunded' | 'rejected';
  refundPaise: number | null;
  refundDuePaise: number | null;
  decisionNote: string | null;
  decidedAt: string | null;
  /** Where the parcel is to go back to. */
  returnAddress: string | null;
  postBy: string | null;
  receivedAt: string | null;
  /** From then on a parcel that is still awaited is overdue: its seller may say that it never came. */
  expiresAt: string | null;
  createdAt: string;
}

/** How the goods of a market order travel. */
export interface Parcel {
  /** The day by which the creator is due to pack it. */
  shipBy: string | null;
  tracking: { courier: string; number: string; url: string | null } | null;
  /** Once a courier has been booked for it. */
  shipment?: { status: string; labelUrl: string | null; pickupOn: string | null };
  shippingAddress: Address | null;
  giftWrap?: boolean;
  parcelGift?: { note: string; hidePrice: boolean };
  return: OrderReturn | null;
}

export interface MarketOrder extends Order, Parcel {
  physical: boolean;
  /** Every change of its status, oldest first. */
  events: { status: string; at: string }[];
}

/** A market order as its seller reads it. */
export interface SellerOrder extends MarketOrder {
  buyer: { id: string; name: string; avatarKey: string | null };
  /** For each thing in it that asks something, the buyer's latest answer. Not in lists. */
  answers?: { productId: string; name: string; answerId: string | null }[];
}

export type Fulfilled = 'packed' | 'shipped' | 'delivered';

export interface NewTracking {
  courier: string;
  number: string;
}

export interface ReturnAnswer {
  approve: boolean;
  note?: string;
  /** Another thing came back, and the note says what: so a return is declined that was accepted before. */
  otherCame?: true;
  /** All that is left, unless given. */
  refundPaise?: number;
  /** The money goes back once the parcel is here. Needs the address. */
  waitForParcel?: boolean;
  returnAddress?: string;
}

export interface ShiprocketConnection {
  status: 'connected' | 'error' | 'none';
  accountLabel?: string;
  pickupLocation?: string;
  connectedAt?: string;
}

export interface ShiprocketAccount {
  email: string;
  password: string;
  /** As the courier's own app calls it. */
  pickupLocation: string;
}

export interface FulfilmentEndpoints {
  /** Forward only: see `take-back`. */
  '/v1/communities/{communityId}/market/manage/orders/{orderId}/status': {
    post: { body: { status: Fulfilled; note?: string; tracking?: NewTracking }; answer: SellerOrder };
  };
  /** The last step was a slip. */
  '/v1/communities/{communityId}/market/manage/orders/{orderId}/take-back': {
    post: { body: { status: Fulfilled }; answer: SellerOrder };
  };
  /** Ships a paid or packed order, and mends the tracking of a shipped one. */
  '/v1/communities/{communityId}/market/manage/orders/{orderId}/tracking': {
    put: { body: NewTracking; answer: SellerOrder };
  };
  '/v1/communities/{communityId}/market/manage/orders/{orderId}/shipment': { post: { answer: SellerOrder } };
  '/v1/communities/{communityId}/market/manage/orders/{orderId}/return/decision': {
    post: { body: ReturnAnswer; answer: SellerOrder };
  };
  /** Pays what is due. */
  '/v1/communities/{communityId}/market/manage/orders/{orderId}/return/received': {
    post: { answer: SellerOrder };
  };
  '/v1/communities/{communityId}/integrations/shiprocket': {
    get: { answer: ShiprocketConnection };
    put: { body: ShiprocketAccount; answer: ShiprocketConnection };
    delete: { answer: { ok: true } };
  };
}
