import type { KitIconName } from '@/kit/icons/kitIcons';

export interface TodayMini {
  title: string;
  go: () => void;
  icon?: KitIconName;
}

export interface TodayClass {
  at: string;
  /** On the calendar's leaf, above the day. */
  word: string;
  lead: string;
  title: string;
  time: string;
  place: string;
  rest?: string;
}

/** A card of the day, in the reader's language and ready to be drawn. */
export interface TodayView {
  kick: string;
  title: string;
  body?: string;
  photo?: { uri?: string; assetId?: string; height: number };
  stats?: { tiles: { value: string; label: string; tone?: 'green' | 'red' }[]; by: string };
  seg?: { of: number; done: number; line?: string };
  bar?: { value: number; scarce?: boolean; left?: string; right?: string; under?: string };
  price?: { now: string; was?: string; tags: string[] };
  tags?: { tags: string[]; meta?: string };
  note?: { lead?: string; text: string };
  /** The first is the main one. */
  minis: TodayMini[];
  /** With it only the class and the buttons are drawn. */
  cal?: TodayClass;
}
