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
  payout: {
    /** "paused" for some days after the account was changed. */
    state: 'ready' | 'paused';
    nextRunAt: string;
    nextRunPaise: number;
    waitingOnVerificationPaise: number;
    /** How long a change of the account pauses payouts. */
    pauseDays: number;
  };
  payoutAccount: PayoutAccount | null;
}

/** Where a creator's money goes. */
export interface PayoutAccount {
  kind: 'bank' | 'upi';
  /** "••••" and the last four digits of a bank account, or the whole UPI id. */
  maskedAccount: string;
  /** "pending" while the platform checks it. */
  status: 'pending' | 'verified' | 'failed';
  holderName: string;
  ifsc: string | null;
  /** Null until the bank is known. */
  bankName: string | null;
  addedAt: string;
}

export type NewPayoutAccount = { holderName: string; password?: string; googleIdToken?: string } & (
  | { kind: 'bank'; accountNumber: string; ifsc: string }
  | { kind: 'upi'; upiId: string }
);

export interface Payout {
  id: string;
  amountPaise: number;
  /** "reversed": the bank sent the money back. */
  status: 'scheduled' | 'processing' | 'settled' | 'failed' | 'reversed';
  scheduledFor: string;
  sentAt: string | null;
  /** The bank's reference. */
  utr: string | null;
  late: boolean;
  expectedBy: string | null;
  paidAt: string | null;
  /** When the money was back, for one that failed or was sent back. */
  returnedAt: string | null;
  createdAt: string;
  account: PayoutAccount | null;
}

/** Payouts wait for a while after the account was changed. */
export interface AccountChangePause {
  changedAt: string;
  until: string;
  days: number;
}

export interface PayoutsPage {
  payouts: Payout[];
  accountChangePause: AccountChangePause | null;
  nextCursor: string | null;
}

export interface PayoutStatementLine {
  occurredAt: string;
  kind: LedgerLine['kind'];
  description: string | null;
  orderId: string | null;
  /** Below zero for money that went out. */
  amountPaise: number;
}

/** What one payout is made of: its lines add up to its amount. */
export interface PayoutStatement {
  /** Null for the first payout. */
  periodFrom: string | null;
  periodTo: string;
  sales: number;
  lines: PayoutStatementLine[];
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
  /** The class of a fee, whose own name tells the month and the child: all its fees are earned with that class. */
  earnedWith?: string;
  description: string | null;
  /** Only of a market order. */
  orderId: string | null;
  communityId: string | null;
  consultSessionId: string | null;
  payerName: string | null;
  /** Of a payout: where it went, whatever account is set by now. */
  account?: PayoutAccount | null;
  occurredAt: string;
}

/** Newest first. */
export interface StatementPage {
  lines: LedgerLine[];
  /** The creator's share of all that was sold in the window, less refunds. */
  earnedPaise: number;
  nextCursor: string | null;
}

export interface StatementWishes {
  window: '30d' | '90d' | 'year';
  /** Money that came, money that went, or both. */
  type: 'all' | 'in' | 'out';
  limit?: number;
  kind?: LedgerLine['kind'];
  communityId?: string;
}

export interface EarningsEndpoints {
  '/v1/me/earnings': { get: { query: { communityId?: string }; answer: EarningsSummary } };
  '/v1/me/earnings/statement': {
    get: { query: StatementWishes & { cursor?: string }; answer: StatementPage };
  };
  '/v1/me/payout-account': {
    post: { body: NewPayoutAccount; answer: Omit<PayoutAccount, 'addedAt'> & { createdAt: string } };
  };
  '/v1/me/payouts/{payoutId}/statement': { get: { answer: PayoutStatement } };
  '/v1/me/payouts': { get: { query: { limit?: number; cursor?: string }; answer: PayoutsPage } };
}
