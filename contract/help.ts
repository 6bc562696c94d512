interface Requester {
  displayName: string | null;
  alias: string;
  avatarKey: string | null;
}

/** A request for help, to the platform or to the creator of a community. */
export interface SupportTicket {
  id: string;
  accountId: string | null;
  assignedAdminId: string | null;
  category: string;
  communityId: string | null;
  kind: 'member' | 'creator';
  orderId: string | null;
  subject: string;
  status: string;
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
  /** The community's side alone knows who asks, and about which order. */
  requester?: Requester;
  order?: { number: string } | null;
}

export interface HelpEndpoints {
  '/v1/me/tickets': { get: { answer: SupportTicket[] } };
  '/v1/communities/{communityId}/support/tickets': {
    get: { query: { category?: string; status?: string }; answer: SupportTicket[] };
  };
}
