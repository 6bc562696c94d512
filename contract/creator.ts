import type { GroupPrice } from './group';
import type { HueKey } from './hue';
import type { FeaturedItem, PageBlockKey, ProfileLink } from './profile';
import type { PlanInterval } from './subscriptions';
import type { RecurringPrice } from './whatsOn';

export interface CreatorCredential {
  type: string;
  label: string;
  givenBy: string | null;
  issuedYear: number | null;
  validUntil: string | null;
}

export type ReviewItemKind = 'program' | 'course' | 'workshop' | 'consult';

/** What somebody wrote about something they bought. */
export interface CreatorReview {
  id: string;
  /** Null when the writer keeps their name to themselves. */
  firstName: string | null;
  at: string;
  stars: number;
  note: string | null;
  item: { kind: ReviewItemKind; title: string | null };
}

interface PageOffer {
  id: string;
  communityId: string;
  title: string;
  pricePaise: number | null;
}

/** What can be booked or bought from a creator, over all their communities. */
export interface CreatorOffers {
  events: (PageOffer & { startsAt: string; seatsLeft: number | null; soldOut: boolean })[];
  calls: (PageOffer & { durationMinutes: number; nextSlotAt: string | null })[];
  courses: (PageOffer & Pick<GroupPrice, 'interval'>)[];
  classes?: (PageOffer & Pick<GroupPrice, 'interval'> & { isFull?: boolean })[];
  products: (PageOffer & { imageKey: string | null; priceFrom: boolean; soldOut: boolean })[];
  /** In all shops; `products` has the first of them. */
  productCount: number;
  madeToOrder: (PageOffer & { priceFrom: boolean; readyDays: number; imageKey: string | null })[];
}

export interface CreatorNumbers {
  members: number;
  /** Sessions, events and trips that are over. */
  held: number;
  rating: { average: number; count: number } | null;
  /** How long an answer usually takes. */
  replyHours: number | null;
  since: string;
}

/** What anyone may see of a creator. Of a member there is only the name, words and links. */
export interface CreatorPublicProfile {
  handle: string;
  kind: 'creator' | 'member';
  avatarKey: string | null;
  /** What the page shows, in its own order. */
  blocks: PageBlockKey[];
  featured: FeaturedItem | null;
  reviews: CreatorReview[];
  offers: CreatorOffers | null;
  numbers: CreatorNumbers | null;
  profile: {
    displayName?: string;
    bio: string | null;
    experienceYears: number | null;
    qualifications: string[];
    credentials: CreatorCredential[];
    sebiRegistrationNo: string | null;
    verified: boolean;
  };
  languages: string[];
  links: ProfileLink[];
  communities: {
    id: string;
    name: string;
    avatarKey: string | null;
    memberCount: number;
    theme: HueKey | null;
    /** To join it; null when its door is free. */
    price: RecurringPrice | null;
    /** The team lets people in. */
    asksFirst?: boolean;
    groups: { type: string; pricePaise: number | null; interval: PlanInterval | null }[];
  }[];
}

export interface CreatorCompliance {
  gstin: string | null;
  isFinanceCreator: boolean;
}

export interface SocialAccount {
  id: string;
  provider: string;
  handle: string;
  status: string;
  followers: number | null;
  lastError: string | null;
}

export interface TodayInsights {
  heldForReview: number;
  pendingJoinRequests: number;
  /** Photos for a wall, among what is held. */
  photosWaiting: number;
  inbox: { priorityOpen: number };
  /** Since midnight in India. */
  joinsToday: number;
  /** For the creator alone. */
  salesToday?: { netPaise: number };
}

/** What a plan that is billed elsewhere opens here. */
export interface ExternalPlanMapping {
  externalPlanId: string;
  label: string | null;
  groupIds: string[];
  courseIds: string[];
}

export interface SubscriptionIntegration {
  mappings: ExternalPlanMapping[];
  graceDays: number;
  webhookUrl: string;
}

export interface CreatorEndpoints {
  '/v1/creators/{handle}/profile': { get: { answer: CreatorPublicProfile } };
  '/v1/me/compliance': {
    get: { answer: CreatorCompliance };
    patch: { body: { gstin: string | null }; answer: CreatorCompliance };
  };
  '/v1/me/ifsc/{ifsc}': { get: { answer: { bankName: string } } };
  '/v1/communities/{communityId}/insights/today': { get: { answer: TodayInsights } };
  /** A CSV file, and how many rows it has below its head: "sales", "members" … */
  '/v1/communities/{communityId}/insights/export': {
    get: { query: { report: string }; answer: { csv: string; rows: number } };
  };
  '/v1/communities/{communityId}/integrations/subscription-api': { get: { answer: SubscriptionIntegration } };
  '/v1/communities/{communityId}/integrations/subscription-api/mappings': {
    put: { body: { mappings: ExternalPlanMapping[] }; answer: SubscriptionIntegration };
  };
}
