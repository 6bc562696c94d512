import type { WorkEvent, WorkFile, WorkQuote } from '@/contract/workRequests';
import { nextId } from '../frame/ids';
import { DAY_MS, hasCome, indiaDate, later } from '../learning/indiaDays';
import type { StoredRequest } from './storedWork';

type Known = 'id' | 'requesterId' | 'brief' | 'createdAt';

/** A request with nothing done for it yet. */
export const requestRecord = (own: Pick<StoredRequest, Known> & Partial<StoredRequest>): StoredRequest => ({
  type: 'custom',
  status: 'requested',
  requestTitle: null,
  style: null,
  styleName: null,
  delivery: 'file',
  budgetMinPaise: null,
  budgetMaxPaise: null,
  neededBy: null,
  quotes: [],
  payFirst: false,
  latestDelivery: null,
  previewFileIds: [],
  shipment: null,
  shippingAddress: null,
  acceptedBy: null,
  revisionsUsed: 0,
  disputeTicketId: null,
  closeReason: null,
  rating: null,
  ratingNote: null,
  creatorNotes: null,
  events: [],
  paidAt: null,
  startedAt: null,
  deliveredAt: null,
  acceptedAt: null,
  ...own,
});

export const eventRecord = (own: Pick<WorkEvent, 'kind' | 'authorKind'> & Partial<WorkEvent>): WorkEvent => ({
  id: nextId(),
  authorName: null,
  body: null,
  amountPaise: null,
  quoteVersion: null,
  files: [] as WorkFile[],
  createdAt: new Date().toISOString(),
  ...own,
});

export const standingQuote = ({ quotes }: StoredRequest): WorkQuote | null => quotes.at(-1) ?? null;

const ACCEPT_DAYS = 7;

/** From when on the member can look at the work: a parcel is due on the day that was told, if one was. */
export function seenFrom({ deliveredAt, shipment }: StoredRequest) {
  const arrives = shipment?.arrivesOn && new Date(`${shipment.arrivesOn}T12:00:00+05:30`).toISOString();
  return arrives && deliveredAt && arrives > deliveredAt ? arrives : deliveredAt;
}

export function acceptsAt(request: StoredRequest) {
  const from = request.status === 'delivered' && seenFrom(request);
  return from ? later(from, ACCEPT_DAYS * DAY_MS) : null;
}

/** A price whose work could no longer be ready in time is over. A fixed price counts its days from the payment. */
export function isQuoteOver({ payFirst }: StoredRequest, { createdAt, expiresInDays, deliverBy }: WorkQuote) {
  return hasCome(later(createdAt, expiresInDays * DAY_MS)) || (!payFirst && indiaDate() > deliverBy);
}

/** What is paid before the work begins. */
export const firstPaise = ({ depositPaise, pricePaise }: WorkQuote) => depositPaise ?? pricePaise;
