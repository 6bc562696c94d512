import type { Event, EventKind, TicketTier } from './event';

type TierAsStored =
  | 'name'
  | 'description'
  | 'pricePaise'
  | 'seats'
  | 'salesStartAt'
  | 'salesEndAt'
  | 'kit'
  | 'classOnlyPricePaise';

export interface SentTier extends Pick<TicketTier, TierAsStored> {
  /** Without one the tier is made anew. */
  id?: string;
}

type AsStored =
  | 'title'
  | 'description'
  | 'details'
  | 'location'
  | 'itinerary'
  | 'included'
  | 'notIncluded'
  | 'needs'
  | 'parentMustStay'
  | 'delivery'
  | 'meetingUrl'
  | 'startsAt'
  | 'seats'
  | 'coverAssetId'
  | 'priceWaits'
  | 'depositPaise'
  | 'instalmentDueAts'
  | 'waitlistEnabled'
  | 'seatsLeftShown'
  | 'seatsLeftBelow'
  | 'cancellationDays'
  | 'kitProductId'
  | 'kitNote'
  | 'kitShipBy'
  | 'recordingDays'
  | 'recordingBy'
  | 'questionsCloseHours';

/** What is left out stays as it is. */
export interface EventChange extends Partial<Pick<Event, AsStored>> {
  endsAt?: string;
  /** All of them: those that are not named are dropped. */
  tiers?: SentTier[];
  /** As they stood when `tiers` was sent: what colleagues save until it arrives stays. */
  tiersSeen?: SentTier[];
}

export interface NewEventBody extends EventChange {
  kind: EventKind;
  title: string;
  startsAt: string;
  endsAt: string;
  remindMembers: boolean;
  /** Opens a chat for those who come, once the event is published. */
  attendeeGroup: boolean;
}

export interface EventPatch extends EventChange {
  remindMembers?: boolean;
  status?: 'published';
  /** Of a draft. */
  kind?: EventKind;
  /** With a new meeting link: those who hold a ticket hear of it. */
  tellHolders?: boolean;
}

/** Sent to the hosts before an event. */
export interface EventQuestion {
  id: string;
  text: string;
  name: string;
  /** Whoever reads it has asked it. */
  mine: boolean;
  createdAt: string;
}

export interface EventWriteEndpoints {
  /** Everybody gets their money back. */
  '/v1/communities/{communityId}/events/{eventId}/cancel': {
    post: { body: { reason: string }; answer: Event };
  };
  /** The team reads them all, a guest their own. */
  '/v1/communities/{communityId}/events/{eventId}/questions': {
    get: { answer: { questions: EventQuestion[] } };
    post: { body: { text: string }; answer: EventQuestion };
  };
  '/v1/communities/{communityId}/events/{eventId}/questions/{questionId}': {
    delete: { answer: { id: string } };
  };
}
