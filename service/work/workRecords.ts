import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { ACCEPT_DAYS } from '@/contract/agreed/waits';
import type { WorkEvent, WorkFile, WorkQuote, WorkShipment } from '@/contract/workRequests';
import { nextId } from '../frame/ids';
import { DAY_MS, endOfDay, hasPassed, inDays, later } from '../frame/indiaDays';
import type { StoredCommunity } from '../world/StoredCommunity';
import { type StoredRequest, stylesOf } from './storedWork';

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
  disputedFrom: null,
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

const POST_DAYS = 7;

/** When a parcel should be there: on the day that was told, or a week after it was posted. */
const dueAt = (deliveredAt: string, { arrivesOn }: WorkShipment) =>
  arrivesOn ? new Date(`${arrivesOn}T12:00:00+05:30`).toISOString() : later(deliveredAt, POST_DAYS * DAY_MS);

/** From when on the member has time to look at the work. After a problem that was settled it begins anew. */
export function seenFrom({ deliveredAt, shipment, events }: StoredRequest) {
  if (!deliveredAt) return null;
  const settledAt = events.findLast(({ kind }) => kind === 'resolved')?.createdAt;
  const moments = [deliveredAt, shipment ? dueAt(deliveredAt, shipment) : '', settledAt ?? ''];
  return moments.toSorted().at(-1)!;
}

export function acceptsAt(request: StoredRequest) {
  const from = request.status === 'delivered' && seenFrom(request);
  return from ? later(from, ACCEPT_DAYS * DAY_MS) : null;
}

const sentOn = ({ createdAt }: WorkQuote) => indiaDate(Date.parse(createdAt));

/** Its days count from the payment: a fixed price, or work for which its buyer has named no day. */
const countsFromPayment = ({ payFirst, type, neededBy }: StoredRequest) =>
  payFirst || (type !== 'brand_deal' && !neededBy);

/** The day for which work is promised to whoever pays its price today. */
export function readyOn(community: StoredCommunity, request: StoredRequest, quote: WorkQuote) {
  const { payFirst, style, neededBy } = request;
  const { deliverBy } = quote;
  if (!countsFromPayment(request)) return deliverBy;
  const promised = (Date.parse(deliverBy) - Date.parse(sentOn(quote))) / DAY_MS;
  // Without a usual time, nobody knows how much of the days until then the work needs.
  const usual =
    stylesOf(community).find(({ id }) => id === style?.id)?.readyDays ??
    (deliverBy > indiaDate() ? 0 : promised);
  const soonest = inDays(payFirst ? promised : Math.min(promised, usual));
  // A cake for a later day is due on that day.
  const day = payFirst ? (neededBy ?? '') : deliverBy;
  return day > soonest ? day : soonest;
}

/** A price is open for whole days. */
export const closesAt = ({ createdAt, expiresInDays }: WorkQuote) =>
  later(endOfDay(0, Date.parse(createdAt)), expiresInDays * DAY_MS);

/** The last day on which a price can be paid. What is promised for a day is paid before that day begins. */
export function openUntil(request: StoredRequest, quote: WorkQuote) {
  const { deliverBy } = quote;
  const closesOn = indiaDate(Date.parse(closesAt(quote)));
  if (countsFromPayment(request)) return closesOn;
  const lastDay = sentOn(quote) < deliverBy ? addDays(deliverBy, -1) : deliverBy;
  return closesOn < lastDay ? closesOn : lastDay;
}

export const isQuoteOver = (request: StoredRequest, quote: WorkQuote) =>
  hasPassed(`${openUntil(request, quote)}T23:59:59+05:30`);

/** What is paid before the work begins. */
export const firstPaise = ({ depositPaise, pricePaise }: WorkQuote) => depositPaise ?? pricePaise;
