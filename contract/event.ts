export interface EventTicket {
  id: string;
  status: 'pending' | 'confirmed' | 'waitlisted' | 'cancelled' | 'refunded';
  event: Event;
}

/** An event of a community, as the person who asks sees it. */
export interface Event {
  id: string;
  communityId: string;
  productId: string | null;
  kind: string;
  status: 'draft' | 'published' | 'cancelled' | 'completed';
  archived: boolean;
  title: string;
  description: string | null;
  startsAt: string;
  endsAt: string | null;
  location: string | null;
  coverAssetId: string | null;
  seats: number | null;
  seatsLeft: number | null;
  showSeatsLeft?: boolean;
  fromPricePaise: number;
  currentPricePaise: number;
  myTicket: Omit<EventTicket, 'event'> | null;
}

export interface CalendarEntry {
  id: string;
  kind: string;
  title: string;
  startsAt: string;
  endsAt: string | null;
  communityId: string | null;
}

export interface EventEndpoints {
  '/v1/communities/{communityId}/events/{eventId}': { get: { answer: Event } };
  '/v1/me/event-tickets': { get: { answer: { tickets: EventTicket[] } } };
  '/v1/me/calendar': { get: { query: { from: string; to: string }; answer: { items: CalendarEntry[] } } };
}
