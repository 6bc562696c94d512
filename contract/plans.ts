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

export interface PlanEndpoints {
  '/v1/me/plan': { get: { answer: CreatorPlan } };
}
