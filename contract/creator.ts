import type { HueKey } from './hue';
import type { ProfileLink } from './profile';

export interface CreatorCredential {
  type: string;
  label: string;
  givenBy: string | null;
  issuedYear: number | null;
  validUntil: string | null;
}

/** What anyone may see of a creator. */
export interface CreatorPublicProfile {
  handle: string;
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
    groups: { type: string; pricePaise: number | null; interval: string | null }[];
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
  '/v1/me/social-accounts': { get: { answer: SocialAccount[] } };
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
