import type { NicheKey } from './niche';

/** One thing to attend, book or take part in, from any community. */
export interface WhatsOnCard {
  /** Its kind, a colon and its id. */
  key: string;
  [field: string]: unknown;
}

export interface WhatsOnFeedPage {
  groups: { key: string; total: number; items: WhatsOnCard[] }[];
  total: number;
  nextCursor: string | null;
  topics: NicheKey[];
  city: string | null;
}

export interface WhatsOnComingUp {
  items: WhatsOnCard[];
  total: number;
  /** What the choice was based on. */
  basis: string;
}

export interface WhatsOnPrefs {
  city: string | null;
  topics: NicheKey[];
}

export interface WhatsOnEndpoints {
  '/v1/whats-on': { get: { query: Record<string, string | number | undefined>; answer: WhatsOnFeedPage } };
  '/v1/whats-on/coming-up': { get: { query: { limit?: number }; answer: WhatsOnComingUp } };
  '/v1/me/whats-on-prefs': {
    get: { answer: WhatsOnPrefs };
    put: { body: WhatsOnPrefs; answer: WhatsOnPrefs };
  };
}
