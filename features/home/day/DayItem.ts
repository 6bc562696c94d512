import type { Strings } from '@/strings/Strings';

export type DayWords = Strings['yourDay'];

export interface DayItemPill {
  label: string;
  tone: 'green' | 'red' | 'amber' | 'blue' | 'orange';
  /** It is going on now. */
  dot?: true;
}

export interface DayCommunity {
  id: string;
  name: string;
  logoUri: string | null;
  theme: string | null;
}

/** One row of a day, ready to be read. */
export interface DayItem {
  key: string;
  community: DayCommunity;
  who: string | null;
  photoUri?: string | null;
  pill: DayItemPill;
  title: string;
  meta: string | null;
  urgent: boolean;
  /** Null where there is nothing to open. */
  href: string | null;
  at: number;
  /** The start as the row tells it: beside a place, by the clock there. */
  told?: string;
  today: boolean;
  done: boolean;
  /** A post for another network. */
  bare?: true;
  amount?: string;
  due?: string;
  /** The word for what a press does. */
  act?: string;
}

export interface DaySummaryLine {
  left: string;
  right: string | null;
  /** From 0 to 1. */
  progress: number | null;
  a11y: string | null;
}
