import type { Keyed } from './keyed';
import type { OrderCheckout } from './orders';

/** "cancelled": the request ended before the chat began. */
export type ConsultStatus = 'requested' | 'active' | 'cancelled' | 'ended';

interface Creator {
  name: string;
  avatarKey: string | null;
}

interface Asker {
  /** Without it, the alias is shown. */
  name: string | null;
  alias: string;
  avatarKey: string | null;
  /** Null for who has left the community: nobody can write to them. */
  membershipId: string | null;
}

/** A paid chat with the creator, billed by the minute from the member's credits. */
export interface ConsultSession {
  id: string;
  status: ConsultStatus;
  createdAt: string;
  /** While it waits: since when somebody could pick it up, if not from the start. Null while all are in other chats. */
  freeSince?: string | null;
  /** When both were there. */
  startedAt: string | null;
  endedAt: string | null;
  /**
   * Who ended it ("member", "staff"), or what did: "credits" were used up, one side had left ("member_left",
   * "team_left"), nobody of the team was there ("unanswered"), the member never came ("not_come"), or it was "closed"
   * with the community.
   */
  endReason: string | null;
  /** `showName`: other members may read whose words these are. */
  rating: { stars: number; note: string | null; at: string; showName: boolean } | null;
  creator: Creator;
  member: Asker;
  intakeAnswerId: string | null;
  /** What the member asked when they came. Only for the team, and only while it waits. */
  opening?: string | null;
  /** These terms are those of its start, whatever the offer says later. */
  creditsPerMinute: number;
  freeSeconds: number;
  minMinutes: number;
  billedMinutes: number;
  billedCredits: number;
  refundedCredits: number;
  paisePerCredit: number;
  /** Only for the team. */
  earnedPaise?: number;
}

export interface ConsultMessage extends Keyed {
  id: string;
  fromMe: boolean;
  body: string | null;
  photoIds: string[];
  createdAt: string;
  /** Taken back by its side: its words and photos are gone. */
  deleted?: true;
}

/** What an ended chat came to. Only of chats that ran. */
export interface ConsultReceipt {
  minutes: number;
  freeSeconds: number;
  billedMinutes: number;
  creditsPerMinute: number;
  credits: number;
  refundedCredits: number;
  /** What is left in the member's wallet. */
  balanceCredits: number;
}

/** One chat with all that was said. */
export interface ConsultChat {
  session: ConsultSession;
  messages: ConsultMessage[];
  /** Only for the member. */
  receipt: ConsultReceipt | null;
  /** The reader asked for it. Who is on the team may be the member of a chat, too. */
  isMine: boolean;
  /** What is left in the member's wallet. To the team only while the chat runs, and no more than three minutes' worth. */
  balanceCredits: number | null;
  /** When this was answered: phones' clocks differ. */
  now: string;
}

/** What is sent changes; the rest stays. */
export interface ConsultSettingsChange {
  chatRatePaise?: number;
  freeSeconds?: number;
  minMinutes?: number;
  autoOfflineMinutes?: number;
  headline?: string | null;
  callBookingTypeId?: string | null;
  onlineNow?: boolean;
}

export interface NewConsult {
  opening?: string;
  shareSign?: true;
  minutes?: number;
  /** Of credits that were bought for it. */
  orderId?: string;
}

/** Somebody who found nobody there, and wants to hear from the team. */
export interface LeftRequest {
  id: string;
  createdAt: string;
  member: Asker;
}

export interface ConsultLength {
  minutes: number;
  pricePaise: number;
}

/** A community's offer of consults, as the reader sees it. */
export interface ConsultSettings {
  communityId: string;
  enabled: boolean;
  onlineNow: boolean;
  /** Both for one minute. */
  chatRatePaise: number;
  chatRateCredits: number;
  paisePerCredit: number;
  /** At the start of every chat. */
  freeSeconds: number;
  minMinutes: number;
  autoOfflineMinutes: number;
  headline: string | null;
  lengths: ConsultLength[];
  creator: Creator;
  stats: { rating: number | null; consults: number; waitMinutes?: number; waiting: number };
  myLiveSessionId: string | null;
  /** The call that is offered beside the chat. */
  call: { bookingTypeId: string; durationMinutes: number; pricePaise: number } | null;
}

/** A written report that a community sells. */
export interface ReportType {
  id: string;
  title: string;
  description: string | null;
  pricePaise: number;
  /** From the order to its delivery. */
  dueHours: number;
  intakeFormId: string | null;
  /** How many changes the price includes. */
  freeChanges: number;
  /** Members never get such a type. */
  archivedAt: string | null;
  /** Only for the team. */
  soldOrders?: number;
}

export type ReportOrderStatus =
  | 'awaiting_details'
  | 'in_progress'
  | 'delivered'
  | 'late_refunded'
  | 'cancelled';

export interface ReportOrder {
  id: string;
  status: ReportOrderStatus;
  reportType: Pick<ReportType, 'id' | 'title'>;
  /** The reader ordered it. Who is on the team may buy a report, too. */
  isMine: boolean;
  member: Asker;
  createdAt: string;
  paidAt?: string;
  dueAt?: string;
  deliveredAt?: string;
  refundedAt?: string;
  intakeAnswerId?: string;
  /** The delivered PDF. */
  uploadId?: string;
  pageCount?: number;
  /** An answer that was delivered as words, with its topics. */
  feedback?: string;
  tags?: string[];
  /** What its writer has kept so far. Only for the team. */
  draft?: string | null;
  /** What the buyer wants changed. */
  changes?: { note: string; createdAt: string }[];
  changesLeft?: number;
  rating?: { stars: number; note: string | null } | null;
}

export interface NewReportType {
  title: string;
  description: string | null;
  pricePaise: number;
  dueHours: number;
  intakeFormId: string | null;
  freeChanges: number;
}

interface Paged {
  limit?: number;
  cursor?: string;
}

export interface ConsultEndpoints {
  '/v1/communities/{communityId}/consult/settings': {
    get: { answer: ConsultSettings };
    put: { body: ConsultSettingsChange; answer: ConsultSettings };
  };
  /** Buys the credits that a chat of this length still needs; null where nothing is missing. */
  '/v1/communities/{communityId}/consult/checkout': {
    post: { body: { minutes: number }; answer: { checkout: OrderCheckout | null } };
  };
  /**
   * All for the team, a member's own for a member: who waits, the longest first, then what runs, then past chats, the
   * newest first.
   */
  '/v1/communities/{communityId}/consult/sessions': {
    get: { query: Paged; answer: { sessions: ConsultSession[]; nextCursor: string | null } };
    post: { body: NewConsult; answer: ConsultSession };
  };
  '/v1/communities/{communityId}/consult/sessions/{sessionId}': { get: { answer: ConsultChat } };
  '/v1/communities/{communityId}/consult/sessions/{sessionId}/accept': { post: { answer: ConsultSession } };
  '/v1/communities/{communityId}/consult/sessions/{sessionId}/cancel': { post: { answer: ConsultSession } };
  '/v1/communities/{communityId}/consult/sessions/{sessionId}/end': { post: { answer: ConsultSession } };
  '/v1/communities/{communityId}/consult/sessions/{sessionId}/messages': {
    post: { body: ({ body: string } | { photoIds: string[] }) & Keyed; answer: ConsultMessage };
  };
  /** For the side that sent it, also after the chat; for the team until an hour after it. */
  '/v1/communities/{communityId}/consult/sessions/{sessionId}/messages/{messageId}': {
    delete: { answer: ConsultMessage };
  };
  /** Stars alone keep the words that were written before. */
  '/v1/communities/{communityId}/consult/sessions/{sessionId}/rate': {
    post: {
      body: { stars: number; note?: string | null; publish?: boolean; showName?: boolean };
      answer: ConsultSession;
    };
  };
  '/v1/communities/{communityId}/consult/requests': {
    get: { answer: { requests: LeftRequest[] } };
    post: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/consult/requests/{requestId}/answered': { post: { answer: LeftRequest } };
  '/v1/communities/{communityId}/report-types': {
    get: { answer: { types: ReportType[] } };
    post: { body: NewReportType; answer: ReportType };
  };
  '/v1/communities/{communityId}/report-types/{typeId}': {
    patch: { body: Partial<NewReportType> & { archived?: boolean }; answer: ReportType };
  };
  /** Pressed again before it is paid, it gives the same order. */
  '/v1/communities/{communityId}/report-types/{typeId}/orders': {
    post: {
      body: { intakeAnswerId?: string };
      answer: { order: ReportOrder; checkout: OrderCheckout | null };
    };
  };
  /** All for the team, those still to write first; a buyer's own for a buyer. */
  '/v1/communities/{communityId}/report-orders': {
    get: { query: Paged; answer: { orders: ReportOrder[]; nextCursor: string | null } };
  };
  '/v1/communities/{communityId}/report-orders/{orderId}': { get: { answer: ReportOrder } };
  '/v1/communities/{communityId}/report-orders/{orderId}/details': {
    post: { body: { intakeAnswerId: string }; answer: ReportOrder };
  };
  '/v1/communities/{communityId}/report-orders/{orderId}/changes': {
    post: { body: { note: string }; answer: ReportOrder };
  };
  '/v1/communities/{communityId}/report-orders/{orderId}/rate': {
    post: { body: { stars: number; note: string | null }; answer: ReportOrder };
  };
  '/v1/communities/{communityId}/report-orders/{orderId}/draft': {
    put: { body: { answer: string | null }; answer: ReportOrder };
  };
  '/v1/communities/{communityId}/report-orders/{orderId}/deliver': {
    post: { body: { feedback: string; tags?: string[] } | { uploadId: string }; answer: ReportOrder };
  };
}
