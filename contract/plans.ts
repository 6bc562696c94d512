import type { OrderCheckout, UcbChoice } from './orders';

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

/** One month of Pro that was paid for. */
export interface PlanPayment {
  id: string;
  /** "mandate" when it was charged by itself. */
  source: string;
  periodStart: string;
  periodEnd: string;
  amountPaise: number;
  invoiceNumber?: string | null;
  orderId: string;
}

export type PlanUpgradeOrder = Omit<OrderCheckout, 'product'>;

export interface PlanMandateCheckout {
  keyId: string;
  amountPaise: number;
  razorpaySubscriptionId: string;
}

export type PlanNotice = 'welcome' | 'saving';

export interface PlanEndpoints {
  '/v1/me/plan': { get: { answer: CreatorPlan } };
  /** Newest first. */
  '/v1/me/plan/payments': { get: { answer: { payments: PlanPayment[] } } };
  '/v1/me/plan/upgrade': { post: { body: Partial<UcbChoice>; answer: PlanUpgradeOrder } };
  '/v1/me/plan/auto-renew': {
    post: { body: { on: boolean } & Partial<UcbChoice>; answer: { checkout?: PlanMandateCheckout } };
  };
  '/v1/me/plan/trial': { post: { answer: CreatorPlan } };
  '/v1/me/plan/dismiss': { post: { body: { notice: PlanNotice }; answer: Record<string, never> } };
}
