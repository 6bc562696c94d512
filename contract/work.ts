import type { Address } from './address';
import type { Keyed } from './keyed';
import type { WorkAnswer } from './workRequests';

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

/** Groups and choices that are new have no id yet: the platform gives them theirs. */
export type NewWorkOption = Omit<WorkOption, 'id' | 'choices'> & {
  id?: string;
  choices: (Omit<WorkChoice, 'id'> & { id?: string })[];
};

export type NewWorkStyle = Omit<WorkStyle, 'id' | 'hidden' | 'options'> & { options: NewWorkOption[] };

export interface NewWorkOrder extends Keyed {
  brief: string;
  fileIds: string[];
  /** The id of the chosen choice, by the id of its option. At a fixed price, one left out counts with its first choice. */
  options?: Readonly<Record<string, string | undefined>>;
  neededBy?: string;
  budgetMinPaise?: number;
  budgetMaxPaise?: number;
  /** Of a parcel: needed. */
  shippingAddress?: Address;
}

export interface WorkEndpoints {
  '/v1/communities/{communityId}/made-to-order': { get: { answer: WorkStore } };
  '/v1/communities/{communityId}/work-menu': { get: { answer: WorkMenu } };
  /** The team's list, with paused and hidden styles. */
  '/v1/communities/{communityId}/work-styles': {
    get: { answer: { styles: WorkStyle[] } };
    post: { body: NewWorkStyle; answer: WorkStyle };
  };
  '/v1/communities/{communityId}/work-styles/{styleId}': {
    get: { answer: WorkStyle };
    patch: { body: Partial<NewWorkStyle>; answer: WorkStyle };
  };
  /** A fixed price is paid at once; any other is asked for, without a payment. */
  '/v1/communities/{communityId}/work-styles/{styleId}/order': {
    post: { body: NewWorkOrder; answer: WorkAnswer };
  };
  '/v1/communities/{communityId}/work-settings': {
    get: { answer: WorkSettings };
    patch: { body: Partial<WorkSettings>; answer: WorkSettings };
  };
}
