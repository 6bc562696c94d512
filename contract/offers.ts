import type { MarketProduct } from './market';

export type OfferKind = 'course' | 'event' | 'call' | 'product' | 'challenge' | 'pick' | 'work';

/** How an item stands for the person who reads it. */
export type OfferStatus = 'available' | 'owned' | 'sold_out' | 'ended';

/** Something that the team can offer in a chat. */
export interface OfferListItem {
  id: string;
  title: string;
  /** Stands under the title in a picker. */
  line: string;
  published: boolean;
  /** Strangers may see it, too. */
  forAll: boolean;
}

export interface OfferCoupon {
  code: string;
  /** "percent", or another word for an amount in paise. */
  type: string;
  value: number;
  /** It lowers this item's price now. */
  valid: boolean;
  validTill: string | null;
}

/** What the card of an offer shows. Only the record of its own kind is there. */
export interface OfferCardData {
  kind: OfferKind;
  /** "work" for a creator's work. */
  id: string;
  title: string;
  status: OfferStatus;
  imageKey: string | null;
  /** Before any coupon. */
  pricePaise: number | null;
  /** After the coupon that was asked with; null is the same as `pricePaise`. */
  finalPaise: number | null;
  mrpPaise: number | null;
  coupon: OfferCoupon | null;
  href: { id: string | null; kind: string | null; url: string | null };
  course?: {
    enrolled: number;
    lessons: number;
    progress: { done: number; total: number } | null;
    rating: number | null;
    /** The length of its film, where that is its one lesson. */
    filmSeconds?: number;
  };
  event?: {
    startsAt: string;
    endsAt: string | null;
    going: number;
    online: boolean;
    seatsLeft: number | null;
    trip: boolean;
    venue: string | null;
    /** The price is that of the cheapest of several tickets. */
    priceFrom?: boolean;
  };
  call?: {
    creatorAvatarKey: string | null;
    creatorName: string;
    durationMinutes: number;
    mode: string;
    nextSlots: string[];
  };
  /** `pdf`: its buyer gets one. */
  product?: { physical: boolean; stock: number | null; pdf?: boolean } & Partial<
    Pick<MarketProduct, 'facts' | 'foodLabel'>
  >;
  challenge?: {
    days: number;
    groupId: string | null;
    joined: number;
    myStreak: number | null;
    startsAt: string;
  };
  pick?: { merchant: string; note: string | null; percentOff: number | null; shortUrl: string; url: string };
  work?: {
    activeWeeklyPercent: number | null;
    creatorAvatarKey: string | null;
    creatorName: string;
    enquiryUrl: string | null;
    members: number | null;
    topLanguage: string | null;
  };
}

export interface OfferEndpoints {
  '/v1/communities/{communityId}/offers': {
    get: { query: { kind: OfferKind }; answer: { items: OfferListItem[] } };
  };
  '/v1/communities/{communityId}/offers/{kind}/{id}': {
    get: { query: { coupon?: string; tierId?: string }; answer: OfferCardData };
  };
}
