import type { ReactElement } from 'react';

import type { Event } from '@/contract/event';
import type { NicheKey } from '@/contract/niche';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';

export interface BuyCommunity {
  id: string;
  name: string;
  niche: NicheKey | null;
  role: CommunityRole;
}

/** "yours" holds the program that the person follows. */
export type BuySectionKey = HubPlaceKey | 'yours';

export interface BuyRow {
  /** The id of its item; the key of the place for the row that only leads there. */
  key: string;
  title: string;
  meta: string;
  /** The marked price, struck through. */
  was?: string | null;
  /** The word on its button; empty for none. */
  verb: string;
  status?: { text: string; tone: TileTone | 'grey' } | null;
  icon: KitIconName;
  tone: TileTone;
  /** The icon stands on a gradient. */
  art?: boolean;
  /** The creator's photo stands in place of the icon. */
  photo?: boolean;
  chevron?: boolean;
  product?: { photoKey: string | null; price: string; stock: string | null; line?: string | null };
  event?: Event;
  /** How long a challenge runs: its tile shows that in place of the icon. */
  days?: number;
  /** The row as its niche draws it. */
  element?: ReactElement;
  onPress: () => void;
  onPressIn?: () => void;
}

/** One place where members learn, book or buy. */
export interface BuySection {
  key: BuySectionKey;
  label: string;
  icon: KitIconName;
  tone: TileTone;
  line: string;
  rows: BuyRow[];
  count?: number;
  empty: boolean;
  /** False where the rows are no shelf of goods. */
  products?: boolean;
  /** Opens the place's own page. */
  open: () => void;
  /** The creator fills an empty place. */
  add?: () => void;
  /** Stands over the rows in place of the label. */
  heading?: string;
  /** The place's page has more to show than these rows. */
  seeAll?: boolean;
  /** How many of its rows the overview of all sections shows. */
  onAll?: 1 | 2 | 3;
  offAll?: boolean;
  /** What the overview shows in place of its own rows. */
  allRows?: BuyRow[];
  allRank?: number;
  noChip?: boolean;
}

export interface BuySections {
  sections: BuySection[];
  /** The reads that decide which sections there are have answered. */
  known: boolean;
  refreshing: boolean;
}
