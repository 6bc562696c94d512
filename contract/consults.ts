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
}

/** A paid chat with the creator, billed by the minute from the member's credits. */
export interface ConsultSession {
  id: string;
  status: ConsultStatus;
  createdAt: string;
  startedAt: string | null;
  endedAt: string | null;
  /** "member" when the member ended it. */
  endReason: string | null;
  rating: { stars: number; note: string | null; createdAt: string } | null;
  creator: Creator;
  member: Asker;
  intakeAnswerId: string | null;
  creditsPerMinute: number;
  billedMinutes: number;
  billedCredits: number;
  refundedCredits: number;
  paisePerCredit: number;
  /** Only for the team. */
  earnedPaise?: number;
}

export interface ConsultMessage {
  id: string;
  fromMe: boolean;
  body: string | null;
  photoIds: string[];
  createdAt: string;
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
  member: Asker & { membershipId: string | null };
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
}

interface Paged {
  limit?: number;
  cursor?: string;
}

export interface ConsultEndpoints {
  '/v1/communities/{communityId}/consult/settings': { get: { answer: ConsultSettings } };
  /** Newest first: all for the team, a member's own for a member. */
  '/v1/communities/{communityId}/consult/sessions': {
    get: { query: Paged; answer: { sessions: ConsultSession[]; nextCursor: string | null } };
  };
  '/v1/communities/{communityId}/report-types': { get: { answer: { types: ReportType[] } } };
  /** For the team: those still to write come first. */
  '/v1/communities/{communityId}/report-orders': {
    get: { query: Paged; answer: { orders: ReportOrder[]; nextCursor: string | null } };
  };
  '/v1/communities/{communityId}/report-orders/{orderId}': { get: { answer: ReportOrder } };
}
