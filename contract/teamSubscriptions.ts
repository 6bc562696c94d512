import type { FileAnswer } from './call';
import type { SaveOffer, Subscription } from './subscriptions';

type OfPlan =
  | 'id'
  | 'status'
  | 'product'
  | 'group'
  | 'currentPeriodEnd'
  | 'cancelAtPeriodEnd'
  | 'trialEndsAt'
  | 'graceEndsAt'
  | 'pausedUntil'
  | 'discount'
  | 'route'
  | 'imported';

/** A member's plan as the team reads it. */
export interface CommunitySubscription extends Pick<Subscription, OfPlan> {
  currentPeriodStart: string;
  /** `membershipId` is null for those who have left. */
  member: {
    membershipId: string | null;
    displayName: string | null;
    alias: string;
    avatarKey: string | null;
  };
}

/** An invoice of a member's plan, as the team reads it. */
export interface TeamInvoice {
  id: string;
  number: string;
  issuedAt: string;
  totalPaise: number;
  /** What has gone back of it. */
  refundedPaise?: number;
}

export interface TeamSubscriptionEndpoints {
  '/v1/communities/{communityId}/subscriptions': {
    get: { query: { status?: string }; answer: { subscriptions: CommunitySubscription[] } };
  };
  '/v1/communities/{communityId}/subscriptions/{subscriptionId}/invoices': {
    get: { answer: { invoices: TeamInvoice[] } };
  };
  '/v1/communities/{communityId}/subscriptions/{subscriptionId}/invoices/{invoiceId}/invoice.pdf': {
    get: { answer: FileAnswer };
  };
  /** What members of a plan are offered when they cancel; null for nothing. */
  '/v1/communities/{communityId}/plans/{productId}/save-offer': {
    get: { answer: { saveOffer: SaveOffer | null } };
    put: { body: { offer: SaveOffer | null }; answer: { saveOffer: SaveOffer | null } };
  };
}
