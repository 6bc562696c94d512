/** What I have bought. The areas that sell these things describe the records. */
export interface PurchaseEndpoints {
  '/v1/me/credits': { get: { answer: { balance: number } } };
  '/v1/me/passes': { get: { answer: { passes: unknown[]; googleWallet: boolean } } };
}
