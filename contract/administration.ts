import type { FileAnswer } from './call';
import type { SubscriptionIntegration } from './creator';
import type { NicheKey } from './niche';
import type { TeamEndpoints } from './team';

/** Whether an app outside may have buyers' data. */
export interface BuyerDataShare {
  /** A kind of integration; "google_sheets_names" for the names in the sheet. */
  app: string;
  on: boolean;
  /** Only while the app is connected. */
  available: boolean;
}

/** A move of members from somewhere else. */
export interface MemberImport {
  id: string;
  /** Where they come from: "telegram", "whatsapp" … */
  source: string;
  groupId: string | null;
  /** The code of the link that they join by. */
  code: string;
  startedAt: string;
  /** Set once the creator has ended the move: nobody is reminded any more. */
  closedAt: string | null;
  /** How many came through the link, and how many were expected. */
  joined: number;
  expected: number | null;
  /** The community asks newcomers to wait, but lets in at once whoever is on the uploaded list. */
  needsApproval: boolean;
  /** Members of the uploaded list who are here, and how many stand on it. */
  matched: number;
  listed: number;
  reminders: { at: string; sent: boolean }[];
}

/** One row of an uploaded list that could not be read. */
export interface ImportRowIssue {
  line: number;
  reason: string;
  value?: string;
}

export interface ImportRowsResult {
  added: number;
  updated: number;
  /** Those who are here already. */
  matched: number;
  invalid: ImportRowIssue[];
}

/** An app outside that a community is connected to. */
export interface IntegrationApp {
  kind: string;
  /** "error": it has to be connected again. */
  status: string;
  /** "sync_failed" for a sheet that could not be written. */
  lastError: string | null;
  lastSyncAt: string | null;
  /** It makes the links of meetings. */
  makesLinks: boolean;
  sheetUrl: string | null;
}

/** Somebody who pays for a plan outside the app. */
export interface ExternalSubscriber {
  id: string;
  name: string | null;
  phone: string;
  externalPlanId: string;
  status: string;
  /** Null until the person has joined here. */
  membershipId: string | null;
  lastEventAt: string | null;
  currentPeriodEnd: string | null;
  endsAt: string | null;
}

export interface NicheApply {
  niche: NicheKey;
  language: string;
  /** Keys of starter groups that are not made. */
  skipGroups: string[];
  groupPrices: { key: string; pricePaise: number | null }[];
}

/** Whether the account may sell in what a niche sets up. */
export interface NicheSellStatus {
  canSell: boolean;
}

export interface AdministrationEndpoints extends TeamEndpoints {
  '/v1/communities/{communityId}/integrations/buyer-data': {
    get: { answer: { apps: BuyerDataShare[] } };
    put: { body: { app: string; on: boolean }; answer: { apps: BuyerDataShare[] } };
  };
  '/v1/communities/{communityId}/integrations': { get: { answer: { apps: IntegrationApp[] } } };
  /** Where the person signs in to the app, and comes back from. */
  '/v1/communities/{communityId}/integrations/{app}/connect': {
    post: { body: { returnUrl: string }; answer: { url: string } };
  };
  '/v1/communities/{communityId}/integrations/{app}/sync': { post: { answer: IntegrationApp } };
  '/v1/communities/{communityId}/integrations/{app}': { delete: { answer: { ok: true } } };
  /** Begins to take plans that are sold elsewhere: the answer names the address that the seller's system calls. */
  '/v1/communities/{communityId}/integrations/subscription-api/setup': {
    post: { answer: SubscriptionIntegration };
  };
  /** Where somebody agrees to the connection with an app. */
  '/connect/{ticket}': {
    get: { answer: FileAnswer };
    post: { answer: FileAnswer };
  };
  '/v1/communities/{communityId}/external-subscribers': {
    get: { answer: { subscribers: ExternalSubscriber[] } };
  };
  '/v1/communities/{communityId}/niche/apply': { post: { body: NicheApply; answer: { ok: true } } };
  '/v1/me/niche/sell-status': { get: { answer: NicheSellStatus } };
  /** Newest first. */
  '/v1/communities/{communityId}/imports': {
    get: { answer: { imports: MemberImport[] } };
    post: { body: { source: string; groupId?: string }; answer: MemberImport };
  };
  '/v1/communities/{communityId}/imports/{importId}/rows': {
    post: { body: { csv: string }; answer: ImportRowsResult };
  };
  '/v1/communities/{communityId}/imports/{importId}/close': { post: { answer: MemberImport } };
}
