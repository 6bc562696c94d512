import type { FileAnswer } from './call';
import type { Keyed } from './keyed';
import type { Order } from './orders';

/** An order as the seller's team reads it. */
export interface CommunityOrder extends Order {
  buyer: { id: string; name: string; avatarKey: string | null };
  /** Made-to-order work may be paid in parts: what is left of all its payments together. */
  workLeftPaise?: number;
  /** What is left of the other payments for the same ticket: while there is any, its seat stays. */
  seatLeftPaise?: number;
}

export interface TeamOrderEndpoints {
  /** Newest first, without orders that were given up. */
  '/v1/communities/{communityId}/orders': {
    get: {
      query: { limit?: number; status?: string; before?: string };
      answer: { orders: CommunityOrder[]; nextBefore: string | null };
    };
  };
  /**
   * Without an amount all that is left of the order goes back; with `wholeWork` also of the work's other payments.
   * `leftPaise` is what was left when the amount was chosen: once it is less, `refund.stale` refuses.
   */
  '/v1/communities/{communityId}/orders/{orderId}/refund': {
    post: {
      body: { reason: string; amountPaise?: number; wholeWork?: boolean; leftPaise?: number } & Keyed;
      answer: Order;
    };
  };
  '/v1/communities/{communityId}/orders/{orderId}/invoice.pdf': { get: { answer: FileAnswer } };
}
