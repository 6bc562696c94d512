export interface WidgetNote {
  text: string;
  tone: 'meta' | 'red' | 'mint' | 'hot';
  /** In the last day before it, the note counts down. */
  until?: string;
}

export interface WidgetLook {
  assetId: string;
  /** Fractions of the photo's width and height. */
  dots: { x: number; y: number }[];
  /** One for each product. */
  prices: (string | undefined)[];
  total?: string;
}

/** What fills a card of the day. */
export interface WidgetItem {
  title: string;
  sub?: string;
  /** Says what the item is, in place of the name of the card. */
  caption?: string;
  right?: WidgetNote;
  /** From 0 to 1. */
  meter?: number;
  /** What the meter counts is running out. */
  hot?: boolean;
  price?: { now: string; was?: string };
  go?: () => void;
  cta?: string;
  second?: { title: string; go: () => void };
  postId?: string;
  steps?: string[];
  /** The reader's ticks of the steps are kept under it. */
  stepsKey?: string;
  look?: WidgetLook;
  rows?: { label: string; text: string }[];
  /** What the law wants said beside it. */
  smallPrint?: string;
}
