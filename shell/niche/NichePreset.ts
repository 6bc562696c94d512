import type { GroupType } from '@/contract/group';
import type { HomeWidgetKind, NicheKey } from '@/contract/niche';

import type { CreateKind } from './CreateKind';
import type { HubOrderKey } from './HubPlaceKey';
import type { NicheQuestion } from './memberQuestion';

export interface StarterGroup {
  key: string;
  type: GroupType;
  name: string;
  /** What is suggested for a paid group. */
  pricePaise?: number;
}

/** What dresses the communities of one niche. */
export interface NichePreset {
  niche: NicheKey;
  hubOrder: HubOrderKey[];
  hubLabels?: Partial<Record<HubOrderKey, string>>;
  /** In the order of the create menu. */
  createKinds: CreateKind[];
  createLabels?: Partial<Record<CreateKind, { label: string; hint?: string }>>;
  /** In the plural: "learners". */
  memberNoun: string;
  homeWidget?: HomeWidgetKind;
  memberQuestion?: NicheQuestion;
  starterGroups?: StarterGroup[];
}
