/** What a creator has earned and what goes out next. */
export interface EarningsSummary {
  availablePaise: number;
  heldPaise: number;
  salesLast30Paise: number;
  creditsLast30Paise: number;
  creditsLast30Count: number;
  feeLast30Paise: number;
  storeFeeLast30Paise: number;
  gatewayChargeLast30Paise: number;
  refundsLast30Paise: number;
  gstLast30Paise: number;
  earnedLast30Paise: number;
  payout: { state: string; nextRunAt: string; nextRunPaise: number; waitingOnVerificationPaise: number };
  payoutAccount: unknown;
}

/** One movement of a creator's money. */
export interface LedgerLine {
  id: string;
  kind:
    | 'sale'
    | 'hold'
    | 'release'
    | 'refund'
    | 'payout'
    | 'payout_reversal'
    | 'credit_spend'
    | 'tip'
    | 'chargeback'
    | 'adjustment';
  /** Below zero when money goes out. With `heldPaise` it makes the creator's share. */
  availablePaise: number;
  heldPaise: number;
  /** "delivery_pending", "unverified" … */
  holdReason: string | null;
  feeBps: number | null;
  storeFeePaise: number | null;
  storeFeeStore: string | null;
  gatewayChargePaise: number | null;
  itemName: string | null;
  description: string | null;
  /** Only of a market order. */
  orderId: string | null;
  communityId: string | null;
  consultSessionId: string | null;
  payerName: string | null;
  occurredAt: string;
}

export interface EarningsEndpoints {
  '/v1/me/earnings': { get: { query: { communityId?: string }; answer: EarningsSummary } };
  '/v1/me/payouts': {
    get: {
      query: { limit?: number; cursor?: string };
      answer: { payouts: unknown[]; nextCursor?: string | null };
    };
  };
}
