import type { Address } from './address';
import type { OrderCheckout } from './orders';
import type { NewWorkOrder, WorkDeliveryKind } from './work';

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
  | 'taken_back'
  | 'not_posted'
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
  | 'address_changed'
  | 'corrected';

/** What the reader may do now; a flag that is left out is false. */
export type WorkCan = Partial<
  Record<
    | 'approve'
    | 'payBalance'
    | 'accept'
    | 'rate'
    | 'quote'
    | 'start'
    | 'deliver'
    | 'takeBack'
    | 'sendProof'
    | 'ship'
    | 'deleteFiles',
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
  /** While it can be paid: the last day for that. */
  openUntil?: string;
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
  /** Its sender has taken files back. */
  filesDeleted?: boolean;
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

/** Who of the team works on a request. */
export interface WorkMaker {
  id: string;
  name: string;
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
  /** The membership is for the creator's side; there is none once they have left. */
  requester: { name: string; alias: string | null; avatarKey: string | null; membershipId?: string | null };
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
  /** Where a parcel goes: for its two sides. */
  shippingAddress: Address | null;
  acceptedBy: 'member' | 'auto' | null;
  revisionsUsed: number;
  lateDays: number;
  disputeTicketId: string | null;
  /** How far the work was when its problem was reported, and has come since: both sides go on from there. */
  disputedFrom: WorkRequestStatus | null;
  /** The problem still waits for an answer of the creator's side, also when the work was accepted before. */
  problemWaits: boolean;
  /** The creator's side has written back, and neither side calls the problem settled. */
  problemAnswered: boolean;
  /** When delivered work counts as accepted without an answer. */
  acceptsAt: string | null;
  /** The creator has answered the problem: without another word of the member it counts as settled then. */
  settlesAt: string | null;
  /** "no_reply", or words that are shown as they are. */
  closeReason: string | null;
  rating: number | null;
  ratingNote: string | null;
  /** Null for the member. */
  creatorNotes: string | null;
  /** For the creator's side, once somebody there has begun. */
  maker?: WorkMaker | null;
  events: WorkEvent[];
  createdAt: string;
  paidAt: string | null;
  startedAt: string | null;
  deliveredAt: string | null;
  /** Accepted, or settled: its money was released. */
  acceptedAt: string | null;
  updatedAt: string;
}

type Listed = Pick<WorkRequest, 'id' | 'status' | 'delivery' | 'neededBy'> & {
  pricePaise: number | null;
  /** What has gone back of it. */
  refundedPaise?: number;
};

export interface WorkLaneRow
  extends
    Listed,
    Pick<WorkRequest, 'budgetMinPaise' | 'budgetMaxPaise' | 'maker' | 'settlesAt' | 'updatedAt'> {
  requesterName: string;
  title: string | null;
  /** Paid so far, and not yet released: less than the price after a first payment. */
  heldPaise?: number;
  /** Still to pay. */
  balanceDuePaise?: number;
  /** The day that its price promises. */
  readyBy?: string | null;
}

export interface MyWorkRow extends Listed, Pick<WorkRequest, 'styleName' | 'requestTitle' | 'brief'> {
  communityId: string;
  communityName: string;
  creatorName: string;
  /** I have to act. */
  yourTurn: boolean;
}

/** After each step: the request as it is now, and what is to be paid for the step to count. */
export interface WorkAnswer {
  request: WorkRequest;
  payment?: { checkout: OrderCheckout };
}

export interface NewWorkRequest extends Omit<NewWorkOrder, 'options' | 'shippingAddress'> {
  type: 'custom';
  title?: string;
}

export interface NewWorkQuote extends Pick<
  WorkQuote,
  'pricePaise' | 'revisions' | 'deliverBy' | 'expiresInDays'
> {
  depositPaise?: number;
  delivery?: WorkDeliveryKind;
  includes?: string;
  note?: string;
}

export interface NewWorkDelivery {
  note: string;
  fileIds: string[];
  /** The one file that the member sees before all is paid and accepted. */
  previewFileId?: string;
  fileNotes?: Readonly<Record<string, string>>;
}

export interface NewWorkShipment {
  courier: string;
  fileIds: string[];
  trackingUrl?: string;
  trackingNumber?: string;
  arrivesOn?: string;
  note?: string;
}

interface Step<Body = undefined> {
  post: Body extends undefined ? { answer: WorkAnswer } : { body: Body; answer: WorkAnswer };
}

export interface WorkRequestEndpoints {
  '/v1/communities/{communityId}/work-requests': {
    get: { query: { lane: WorkLane; limit?: number }; answer: { requests: WorkLaneRow[] } };
    post: { body: NewWorkRequest; answer: WorkRequest };
  };
  '/v1/communities/{communityId}/work-requests/{requestId}': { get: { answer: WorkRequest } };
  '/v1/me/work-requests': { get: { answer: { requests: MyWorkRow[] } } };

  // The creator's side.
  '/v1/communities/{communityId}/work-requests/{requestId}/notes': {
    patch: { body: { creatorNotes: string | null }; answer: WorkAnswer };
  };
  '/v1/communities/{communityId}/work-requests/{requestId}/quote': Step<NewWorkQuote>;
  '/v1/communities/{communityId}/work-requests/{requestId}/decline': Step<{ reason: string }>;
  '/v1/communities/{communityId}/work-requests/{requestId}/start': Step;
  '/v1/communities/{communityId}/work-requests/{requestId}/deliver': Step<NewWorkDelivery>;
  /** The files that came at this moment: they close again, and are delivered anew. */
  '/v1/communities/{communityId}/work-requests/{requestId}/take-back': Step<{ deliveredAt: string }>;
  '/v1/communities/{communityId}/work-requests/{requestId}/finished-photos': Step<{
    fileIds: string[];
    note?: string;
  }>;
  '/v1/communities/{communityId}/work-requests/{requestId}/ship': Step<NewWorkShipment>;

  // The member's side.
  /** What the member sent, before the work is paid or once it is over. */
  '/v1/communities/{communityId}/work-requests/{requestId}/files': { delete: { answer: WorkRequest } };
  /** Opens the payment of the quote's deposit, or of its price. */
  '/v1/communities/{communityId}/work-requests/{requestId}/approve': Step<{
    quoteId: string;
    shippingAddress?: Address;
  }>;
  '/v1/communities/{communityId}/work-requests/{requestId}/pay-balance': Step;
  /** Until the parcel is posted. */
  '/v1/communities/{communityId}/work-requests/{requestId}/address': Step<{ shippingAddress: Address }>;
  /** Puts a wrong name or measure right, until there is something to see. */
  '/v1/communities/{communityId}/work-requests/{requestId}/correct': Step<{ text: string }>;
  /** Asks for another quote. */
  '/v1/communities/{communityId}/work-requests/{requestId}/changes': Step<{
    text: string;
    pricePaise?: number;
  }>;
  /** Asks for changes to the work itself. */
  '/v1/communities/{communityId}/work-requests/{requestId}/revision': Step<{ text: string }>;
  '/v1/communities/{communityId}/work-requests/{requestId}/accept': Step;
  '/v1/communities/{communityId}/work-requests/{requestId}/dispute': Step<{
    text: string;
    fileIds: string[];
  }>;
  '/v1/communities/{communityId}/work-requests/{requestId}/rate': Step<{ rating: number; note?: string }>;

  /** Either side. What was paid goes back; of begun work the member names what its maker keeps. */
  '/v1/communities/{communityId}/work-requests/{requestId}/cancel': Step<{ keepsPaise?: number }>;
}
