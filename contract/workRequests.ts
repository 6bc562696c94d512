import type { WorkDeliveryKind } from './work';

export type WorkLane = 'new' | 'quoted' | 'in_progress' | 'delivered' | 'done';

export type WorkRequestStatus =
  | 'requested'
  | 'quoted'
  | 'changes_requested'
  | 'paid'
  | 'in_progress'
  | 'proof_sent'
  | 'delivered'
  | 'accepted'
  | 'disputed'
  | 'resolved'
  | 'cancelled'
  | 'declined';

export type WorkEventKind =
  | 'requested'
  | 'ordered'
  | 'quoted'
  | 'changes'
  | 'paid'
  | 'balance_paid'
  | 'started'
  | 'proof_sent'
  | 'shipped'
  | 'delivered'
  | 'revision'
  | 'accepted'
  | 'auto_accepted'
  | 'balance_unpaid'
  | 'disputed'
  | 'resolved'
  | 'cancelled'
  | 'withdrawn'
  | 'declined'
  | 'rated'
  | 'reminder'
  | 'expired'
  | 'address_changed';

/** What the reader may do now; a flag that is left out is false. */
export type WorkCan = Partial<
  Record<
    'approve' | 'payBalance' | 'accept' | 'rate' | 'quote' | 'start' | 'deliver' | 'sendProof' | 'ship',
    boolean
  >
>;

export interface WorkQuote {
  id: string;
  version: number;
  pricePaise: number;
  /** What is paid on approval; with null, all of it. */
  depositPaise: number | null;
  state: 'open' | 'approved' | 'replaced' | 'expired';
  revisions: number;
  deliverBy: string;
  expiresInDays: number;
  delivery: WorkDeliveryKind;
  includes: string | null;
  note: string | null;
  createdAt: string;
}

export interface WorkFile {
  id: string;
  name: string | null;
  mimeType: string | null;
  /** Kept from the member until the work is accepted and paid. */
  locked: boolean;
  note: string | null;
  width?: number;
  height?: number;
  sizeBytes: number;
}

/** One entry of a request's thread. */
export interface WorkEvent {
  id: string;
  kind: WorkEventKind | 'message';
  authorKind: 'creator' | 'member' | 'platform';
  authorName: string | null;
  /** Of reminders, expiries and address changes a code, which is never shown. */
  body: string | null;
  amountPaise: number | null;
  quoteVersion: number | null;
  files: WorkFile[];
  createdAt: string;
}

export interface WorkDelivery {
  files: WorkFile[];
  note: string;
  previewFileId: string | null;
}

export interface WorkShipment {
  courier: string;
  trackingUrl: string | null;
  trackingNumber: string | null;
  arrivesOn: string | null;
  note: string | null;
}

export interface WorkRequest {
  id: string;
  type: 'custom' | 'brand_deal';
  status: WorkRequestStatus;
  viewer: 'member' | 'creator';
  can: WorkCan;
  /** 0 requested, 1 quoted, 2 paid, 3 started, 4 delivered, 5 accepted. */
  step: number;
  communityName: string;
  creator: { displayName: string | null; avatarKey: string | null };
  requester: { name: string; alias: string | null; avatarKey: string | null };
  brief: string;
  requestTitle: string | null;
  style: { id: string; name: string } | null;
  styleName: string | null;
  delivery: WorkDeliveryKind;
  budgetMinPaise: number | null;
  budgetMaxPaise: number | null;
  neededBy: string | null;
  /** The one that stands now. */
  quote: WorkQuote | null;
  /** The first one first. */
  quotes: WorkQuote[];
  /** Approving the quote is worded as paying it. */
  payFirst: boolean;
  balanceDuePaise: number;
  paidPaise: number;
  refundedPaise: number;
  /** Paid, and not yet released to the creator. */
  heldPaise: number;
  releasedPaise: number;
  /** The work was accepted while a part stayed unpaid. */
  balanceUnpaid: boolean;
  latestDelivery: WorkDelivery | null;
  shipment: WorkShipment | null;
  acceptedBy: 'member' | 'auto' | null;
  revisionsUsed: number;
  lateDays: number;
  disputeTicketId: string | null;
  /** "no_reply", or words that are shown as they are. */
  closeReason: string | null;
  rating: number | null;
  ratingNote: string | null;
  /** Null for the member. */
  creatorNotes: string | null;
  events: WorkEvent[];
  createdAt: string;
  paidAt: string | null;
  startedAt: string | null;
  deliveredAt: string | null;
  acceptedAt: string | null;
  updatedAt: string;
}

type Listed = Pick<WorkRequest, 'id' | 'status' | 'delivery' | 'neededBy'> & { pricePaise: number | null };

export interface WorkLaneRow extends Listed, Pick<WorkRequest, 'budgetMinPaise' | 'budgetMaxPaise'> {
  requesterName: string;
}

export interface MyWorkRow extends Listed, Pick<WorkRequest, 'styleName' | 'requestTitle' | 'brief'> {
  communityId: string;
  communityName: string;
  creatorName: string;
  /** I have to act. */
  yourTurn: boolean;
}

export interface WorkRequestEndpoints {
  '/v1/communities/{communityId}/work-requests': {
    get: { query: { lane: WorkLane; limit?: number }; answer: { requests: WorkLaneRow[] } };
  };
  '/v1/communities/{communityId}/work-requests/{requestId}': { get: { answer: WorkRequest } };
  '/v1/me/work-requests': { get: { answer: { requests: MyWorkRow[] } } };
}
