import type { GroupMessage } from './groupMessage';
import type { Keyed } from './keyed';

export type AlertKind = 'job_alert' | 'market_note' | 'deal';
export type AlertState = 'open' | 'closed';

export interface JobAlert {
  role: string;
  company: string;
  location: string;
  experience: string;
  jobType?: string;
  /** Shown as it was written. */
  salary?: string;
  summary?: string;
  /** A day in India, as "2026-03-15". */
  deadline: string | null;
  applyUrl: string;
}

export type MarketView = 'bullish' | 'bearish' | 'neutral';
export type MarketHorizon = 'intraday' | 'days' | 'weeks' | 'long';

export interface MarketNote {
  /** The stock or index. */
  instrument: string;
  view: MarketView;
  /** Empty in a note that only teaches. */
  levels: { entry?: number; target?: number; stopLoss?: number };
  educationOnly: boolean;
  dataAsOf: string;
  horizon: MarketHorizon;
  rationale: string;
  snapshot?: { level: number; changePct: number; opensAt: string; line?: string };
  /** The small print that the platform adds. */
  label?: string;
}

export interface DealAlert {
  product: string;
  pricePaise: number;
  wasPaise?: number;
  store: string;
  url: string;
  /** Null for one that ends when the team says so. */
  endsAt: string | null;
  coupon?: string;
  /** An asset's key. */
  image?: string;
  /** Stands in place of the usual advertising label. */
  adLabel?: string;
  /** The pick behind it: only such a deal tells of a fallen price. */
  pickId?: string;
}

/** How a market note ended; the price belongs to "exited". */
export interface AlertOutcome {
  result: 'target_hit' | 'stop_hit' | 'exited';
  exitPrice?: number;
}

/** Only a market note has an outcome. */
export interface AlertEnd extends Partial<AlertOutcome> {
  /** The outcome that this one corrects. */
  instead?: AlertOutcome;
}

/** What the message of an alert carries: the record of its kind, and how it stands. */
export interface AlertPayload {
  jobAlert?: JobAlert;
  marketNote?: MarketNote;
  deal?: DealAlert;
  outcome?: AlertOutcome;
  /** Open when it is left out. */
  state?: AlertState;
}

export interface AlertPost extends AlertPayload {
  messageId: string;
  groupId: string;
  groupName?: string;
  kind: AlertKind;
  /** In the platform's lists an alert whose time is over stays open until the team closes it. */
  state: AlertState;
  publishedAt: string;
  author: { name: string };
  body: string;
  expiresAt?: string;
  commentCount: number;
  appliedCount: number;
  applied: boolean;
  /** When the reader marked it as applied. */
  appliedAt?: string;
  saved: boolean;
  priceAlert: boolean;
  priceAlerts: number;
  disclaimer?: string;
}

/** Newest first. */
export interface AlertsPage {
  alerts: AlertPost[];
  counts: Record<AlertState, number>;
  /** What to send as `before` for the next page. */
  nextBefore: string | null;
}

export interface NewAlert {
  kind: AlertKind;
  body: string | null;
  silent: boolean;
  pinUntilClose: boolean;
  /** Always null: alerts go out at once. */
  scheduledAt: string | null;
  /** For market notes: the others end with their own record. */
  expiresAt: string | null;
  jobAlert?: JobAlert;
  marketNote?: MarketNote;
  deal?: DealAlert;
}

/** What the platform finds behind a link. */
export type LinkResult = 'ok' | 'broken' | 'unreachable';

export interface AlertPostEndpoints {
  '/v1/communities/{communityId}/groups/{groupId}/alerts': {
    post: { body: NewAlert & Keyed; answer: AlertPost };
  };
  '/v1/communities/{communityId}/alerts/check-link': {
    post: { body: { url: string }; answer: { result: LinkResult } };
  };
  '/v1/communities/{communityId}/alerts/{messageId}': { get: { answer: AlertPost } };
  /** A member's own mark on a job. */
  '/v1/communities/{communityId}/alerts/{messageId}/applied': {
    put: { answer: AlertPost };
    delete: { answer: AlertPost };
  };
  /** Tells those who wait for a lower price. */
  '/v1/communities/{communityId}/alerts/{messageId}/price': {
    patch: { body: { pricePaise: number }; answer: AlertPost };
  };
  /** Counts who goes on to the employer or the shop, and knows the newest address. Job seekers hear if it is taken down. */
  '/v1/communities/{communityId}/alerts/{messageId}/go': { post: { answer: { url: string } } };
  '/v1/communities/{communityId}/alerts': {
    get: {
      /** `applied`: only jobs that the reader marked as applied. */
      query: { state?: AlertState; kind?: AlertKind; applied?: true; limit?: number; before?: string };
      answer: AlertsPage;
    };
  };
  /** Closes an alert, or adds the outcome to a closed market note. */
  '/v1/communities/{communityId}/alerts/{messageId}/close': {
    post: { body: AlertEnd; answer: GroupMessage };
  };
}
