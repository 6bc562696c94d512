import type { Href } from 'expo-router';

import type { HomeWidgetKind } from '@/contract/niche';
import type { Strings } from '@/strings/Strings';

/** What wording an item takes, beside its record. */
export interface ItemScene {
  communityId: string;
  kind: HomeWidgetKind;
  now: number;
  isTeam: boolean;
  strings: Strings;
  /** The action that opens a page; a text names one of this community's. */
  to: (page: string | Exclude<Href, string>) => () => void;
}
