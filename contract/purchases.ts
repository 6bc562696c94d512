/** What I have bought. The areas that sell these things describe the records. */
export interface PurchaseEndpoints {
  '/v1/me/credits': { get: { answer: { balance: number } } };
  '/v1/me/orders': {
    get: {
      query: { limit?: number; hideAbandoned?: boolean; invoiced?: boolean; before?: string };
      answer: { orders: unknown[]; nextBefore?: string | null };
    };
  };
  '/v1/me/orders/count': { get: { query: { hideAbandoned?: boolean }; answer: number } };
  '/v1/me/bookings': { get: { answer: { bookings: unknown[] } } };
  '/v1/me/courses': { get: { answer: { courses: unknown[] } } };
  '/v1/me/passes': { get: { answer: { passes: unknown[]; googleWallet: boolean } } };
}
