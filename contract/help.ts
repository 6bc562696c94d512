import type { Keyed } from './keyed';
import type { OrderCheckout } from './orders';

interface Requester {
  displayName: string | null;
  alias: string;
  avatarKey: string | null;
}

export type TicketStatus = 'open' | 'quoted' | 'in_progress' | 'waiting_on_user' | 'resolved' | 'closed';

export type TicketCategory =
  | 'order'
  | 'payment'
  | 'privacy'
  | 'report'
  | 'payouts'
  | 'verification'
  | 'custom_service'
  | 'app'
  | 'other'
  | 'moderation'
  | 'access'
  | 'appeal';

export interface TicketMessage extends Keyed {
  id: string;
  body: string;
  /** Asset ids. */
  attachments: string[];
  /** "admin" is the platform's own support. */
  authorKind: 'member' | 'creator' | 'admin';
  /** Null on the person's own messages. */
  authorName: string | null;
  createdAt: string;
  /** A note for the team alone. */
  internal: boolean;
  /** Its sender has taken the attachments back. */
  filesDeleted?: boolean;
}

/** A request for help, to the platform or to the creator of a community. */
export interface SupportTicket {
  id: string;
  accountId: string | null;
  assignedAdminId: string | null;
  category: TicketCategory;
  communityId: string | null;
  /** What the person who asks is; their own messages carry it, too. */
  kind: 'member' | 'creator';
  orderId: string | null;
  subject: string;
  status: TicketStatus;
  priority: string;
  overdue: boolean;
  respondBy: string | null;
  quotePaise: number | null;
  quoteDeliveryDays: number | null;
  quoteOrderId: string | null;
  resolvedAt: string | null;
  reopenUntil: string | null;
  reopensLeft: number | null;
  createdAt: string;
  updatedAt: string;
  /** Oldest first; only in the read of one ticket. */
  messages?: TicketMessage[];
  /** Only for whoever asked, in the read of one ticket: they may take their files back. */
  canDeleteFiles?: boolean;
  /** The community's side alone knows who asks, how many messages wait, and about which order. */
  requester?: Requester;
  waitingCount?: number;
  /** Its last answer, and all that was said since. */
  latest?: TicketMessage[];
  order?: { number: string | null } | null;
}

export interface NewTicket extends Keyed {
  category: TicketCategory;
  subject: string;
  body: string;
  attachments: string[];
}

export interface NewTicketMessage extends Keyed {
  body: string;
  attachments: string[];
}

type TeamMessage = NewTicketMessage & { internal: boolean; status?: TicketStatus };

export interface HelpEndpoints {
  '/v1/me/tickets': { get: { answer: SupportTicket[] }; post: { body: NewTicket; answer: SupportTicket } };
  '/v1/me/tickets/{ticketId}': { get: { answer: SupportTicket } };
  '/v1/me/tickets/{ticketId}/files': { delete: { answer: SupportTicket } };
  '/v1/me/tickets/{ticketId}/messages': { post: { body: NewTicketMessage; answer: TicketMessage } };
  '/v1/me/tickets/{ticketId}/quote/accept': { post: { answer: OrderCheckout } };
  '/v1/communities/{communityId}/support/tickets': {
    get: { query: { category?: string; status?: string }; answer: SupportTicket[] };
    post: { body: NewTicket & { orderId?: string }; answer: SupportTicket };
  };
  '/v1/communities/{communityId}/support/tickets/{ticketId}': { get: { answer: SupportTicket } };
  '/v1/communities/{communityId}/support/tickets/{ticketId}/messages': {
    post: { body: TeamMessage; answer: TicketMessage };
  };
  '/v1/communities/{communityId}/support/tickets/{ticketId}/status': {
    post: { body: { status: TicketStatus }; answer: SupportTicket };
  };
}
