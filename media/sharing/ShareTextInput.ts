import type { NicheKey } from '@/contract/niche';

export interface SharedJob {
  role: string;
  company?: string | null;
  location?: string | null;
  /** Dates as texts that begin "2026-03-15". */
  lastDate?: string | null;
  walkInTill?: string | null;
}

/** What a shared text is made from. */
export interface ShareTextInput {
  url: string;
  title: string;
  /** Short facts such as a date or a price. */
  facts?: readonly string[];
  job?: SharedJob;
  /** Leads to the link in place of the usual words. */
  call?: string | null;
  community?: string | null;
  creator?: string | null;
  city?: string | null;
  niche?: NicheKey | null;
  /** The number under which the creator may advise on investments. */
  sebi?: string | null;
}
