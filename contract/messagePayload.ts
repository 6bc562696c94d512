import type { OfferKind } from './offers';

/** The card of a web page that a message links to. Its texts and addresses come from other people. */
export interface LinkCard {
  url: string;
  title?: string | null;
  site?: string | null;
  imageUrl?: string | null;
}

/** What an offer post carries. */
export interface OfferPayload {
  offer: { kind: OfferKind; id: string };
  /** Whole percent for "percent", paise for any other type. */
  discount?: { type: string; value: number; validTill?: string };
  /** The platform adds it. */
  couponCode?: string | null;
}

/** The parts of a payload that many read; everything else belongs to the card of its kind. */
export interface KnownPayload extends Partial<OfferPayload> {
  link?: LinkCard;
  quiz?: { testId: string };
  type?: string;
  title?: string;
  /** How an alert ended. */
  outcome?: unknown;
}
