export interface PlanFee {
  kind: string;
  freeBps: number;
  proBps: number;
}

/** What a creator pays the platform. */
export interface CreatorPlan {
  plan: 'free' | 'pro' | 'custom';
  status: string;
  pricePaise: number;
  planStartedAt?: string;
  planRenewsAt?: string;
  autoRenews: boolean;
  autoRenewAvailable: boolean;
  mandateStatus: string;
  fees: PlanFee[];
  chatMediaBytes: { free: number; pro: number };
  trialDays: number;
  proTrialDays: number;
  estimatedMonthlySavingPaise: number;
  showWelcome: boolean;
  showSaving: boolean;
  trialEnded: boolean;
  trial: { outcome: string; endsAt?: string };
}

/** A member's plan for a paid group. */
export interface Subscription {
  id: string;
  communityId: string;
  status: string;
  state?: string;
  product: { name: string; pricePaise: number; interval: string };
  group?: { id: string; name: string } | null;
  currentPeriodEnd: string;
  cancelAtPeriodEnd: boolean;
  accessUntil?: string | null;
  graceEndsAt?: string | null;
  paymentMethodChangePending: boolean;
  route?: string;
  imported: boolean;
  pendingChange?: Record<string, unknown> | null;
}

export interface PlanEndpoints {
  '/v1/me/plan': { get: { answer: CreatorPlan } };
  '/v1/me/subscriptions': { get: { answer: { subscriptions: Subscription[] } } };
}
