import type { Order } from './orders';
import type { Subscription } from './subscriptions';

/** An order as the seller's team reads it. */
export interface CommunityOrder extends Order {
  buyer: { id: string; name: string; avatarKey: string | null };
}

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
  | 'route';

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

export interface SaleEndpoints {
  /** Newest first, without orders that were given up. */
  '/v1/communities/{communityId}/orders': {
    get: {
      query: { limit?: number; status?: string; before?: string };
      answer: { orders: CommunityOrder[]; nextBefore: string | null };
    };
  };
  '/v1/communities/{communityId}/subscriptions': {
    get: { query: { status?: string }; answer: { subscriptions: CommunitySubscription[] } };
  };
}
