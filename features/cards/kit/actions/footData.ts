import type { HubCardAction } from '../../frame/hubBody';

export interface Acted {
  action?: HubCardAction | null;
}

/** Prices come as finished texts. */
export interface Priced extends Acted {
  price?: string | null;
}

export interface Reduced extends Priced {
  was?: string | null;
}

export interface Discounted extends Reduced {
  /** What is saved, and until when. */
  note?: string | null;
}

/** How full it is, from 0 to 1, and the same in words. */
export interface Seats {
  value: number;
  text: string;
}
