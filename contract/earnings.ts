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

export interface EarningsEndpoints {
  '/v1/me/earnings': { get: { query: { communityId?: string }; answer: EarningsSummary } };
  '/v1/me/payouts': {
    get: {
      query: { limit?: number; cursor?: string };
      answer: { payouts: unknown[]; nextCursor?: string | null };
    };
  };
}
