/** Files that are handed over in the app, or a piece that is posted. */
export type WorkDeliveryKind = 'file' | 'parcel';

export interface WorkChoice {
  id: string;
  label: string;
  hint: string | null;
  addPaise: number;
}

export interface WorkOption {
  id: string;
  name: string;
  choices: WorkChoice[];
}

/** Something that a creator makes to order. */
export interface WorkStyle {
  id: string;
  name: string;
  description: string | null;
  /** "from": the price is where quotes start. */
  priceMode: 'fixed' | 'from';
  pricePaise: number;
  delivery: WorkDeliveryKind;
  readyDays: number;
  /** Free rounds of changes. */
  revisions: number;
  /** The first is the cover. */
  sampleAssetIds: string[];
  options: WorkOption[];
  /** Neither active nor hidden: its creator has paused it. */
  active: boolean;
  hidden: { reason: string | null } | null;
}

export interface WorkSettings {
  /** Null: no limit. */
  slotsPerMonth: number | null;
  fromPaise: number | null;
  intro: string | null;
  /** A day: no requests are taken until then. */
  awayUntil: string | null;
  awayNote: string | null;
  replyDays: number | null;
  revisionsIncluded: number | null;
}

/** What a community's page says of its made-to-order work. */
export interface WorkMenu {
  /** The creator makes things to order at all. */
  offered: boolean;
  styleCount: number;
  stylesFromPaise: number | null;
  fromPaise: number | null;
  /** This month's places; null without a limit. */
  slots: { all: number; left: number } | null;
  away: { until: string; note: string | null } | null;
}

export interface WorkStore extends WorkMenu {
  styles: WorkStyle[];
  creator: { displayName: string | null; avatarKey: string | null };
  intro: string | null;
  replyDays: number | null;
}

export interface WorkEndpoints {
  '/v1/communities/{communityId}/made-to-order': { get: { answer: WorkStore } };
  '/v1/communities/{communityId}/work-menu': { get: { answer: WorkMenu } };
  /** The team's list, with paused and hidden styles. */
  '/v1/communities/{communityId}/work-styles': { get: { answer: { styles: WorkStyle[] } } };
  '/v1/communities/{communityId}/work-styles/{styleId}': { get: { answer: WorkStyle } };
  '/v1/communities/{communityId}/work-settings': { get: { answer: WorkSettings } };
}
