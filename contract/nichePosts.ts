export type Sign =
  | 'aries'
  | 'taurus'
  | 'gemini'
  | 'cancer'
  | 'leo'
  | 'virgo'
  | 'libra'
  | 'scorpio'
  | 'sagittarius'
  | 'capricorn'
  | 'aquarius'
  | 'pisces';

export type HoroscopePeriod = 'day' | 'week' | 'month';
export type HoroscopeArea = 'career' | 'money' | 'love' | 'health';

/** Only what the astrologer gave. An area is rated from 1 to 5. */
export interface HoroscopeDetails extends Partial<Record<HoroscopeArea, number>> {
  colour?: string;
  number?: number;
  bestTime?: string;
  notes?: Partial<Record<HoroscopeArea, string>>;
}

/** What a horoscope post carries. */
export type HoroscopePayload = {
  type: 'horoscope';
  /** An India day: the first of a week, any of a month. */
  date: string;
  period?: 'week' | 'month';
  /** Empty for a sign without a text. */
  variants: Record<Sign, string>;
  details?: Partial<Record<Sign, HoroscopeDetails>>;
};

export interface HoroscopeReading {
  /** Null when none was asked for and the platform does not know the reader's. */
  sign: Sign | null;
  text: string | null;
  details: HoroscopeDetails | null;
  period: HoroscopePeriod;
  /** The first day of a week or a month. */
  date: string;
  /** The last day of a week. */
  endDate: string | null;
}

export interface ShoppingItem {
  id: string;
  /** The recipe that it is for. */
  messageId: string;
  name: string;
  qty: string | null;
  checked: boolean;
}

/** A paid group of the niche's set-up that cannot be bought yet. */
export interface PendingPaidGroup {
  groupId: string;
  name: string;
  pricePaise: number;
}

export interface NichePostEndpoints {
  '/v1/communities/{communityId}/niche/paid-pending': { get: { answer: { groups: PendingPaidGroup[] } } };
  '/v1/communities/{communityId}/niche/paid-pending/{groupId}/enable': { post: { answer: { ok: true } } };
  '/v1/communities/{communityId}/horoscope': {
    get: {
      /** `groupId`: only what was written there. */
      query: { sign?: Sign; date?: string; period?: HoroscopePeriod; groupId?: string };
      answer: HoroscopeReading;
    };
  };
  '/v1/communities/{communityId}/shopping-list': {
    get: { answer: { items: ShoppingItem[] } };
    post: {
      body: { messageId: string; items: { name: string; qty?: string }[] };
      answer: { items: ShoppingItem[] };
    };
    /** Takes out what is ticked. */
    delete: { answer: { items: ShoppingItem[] } };
  };
  '/v1/communities/{communityId}/shopping-list/{itemId}': {
    patch: { body: { checked: boolean }; answer: { items: ShoppingItem[] } };
  };
}
