import type { WorkEvent, WorkFile, WorkQuote } from '@/contract/workRequests';
import { nextId } from '../frame/ids';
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

/** What is paid before the work begins. */
export const firstPaise = ({ depositPaise, pricePaise }: WorkQuote) => depositPaise ?? pricePaise;
