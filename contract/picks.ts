/** Something sold elsewhere that a creator recommends. */
export interface AffiliatePick {
  id: string;
  kind: 'pick' | 'deal';
  title: string;
  url: string;
  shortUrl: string;
  merchant: string;
  collection: string | null;
  /** The group that it is shown in. */
  groupId: string | null;
  productId: string | null;
  imageKey: string | null;
  pricePaise: number | null;
  mrpPaise: number | null;
  percentOff: number;
  /** A deal without it ends tonight. */
  dealEndsAt: string | null;
  commissionBps: number;
  clicks: number;
  clicks30d: number;
  /** How many asked for a price alert. */
  alerts: number;
  estCommissionPaise: number;
  archivedAt: string | null;
  createdAt: string;
  linkBrokenAt: string | null;
  linkCheckedAt: string | null;
}

/** Members choose between products. */
export interface ProductComparison {
  id: string;
  question: string;
  myVote: string | null;
  totalVotes: number;
  options: {
    id: string;
    label: string;
    pricePaise: number | null;
    votes: number;
    percent: number;
    pickId: string | null;
  }[];
}

export interface MemberPickList {
  picks: AffiliatePick[];
  deals: AffiliatePick[];
  comparisons: ProductComparison[];
  alertPickIds: string[];
}

export interface PickCollection {
  name: string;
  count: number;
}

/** Deals included, archived ones not. */
export interface ManagedPickList {
  picks: AffiliatePick[];
  collections: PickCollection[];
}

export type PickBody = Pick<
  AffiliatePick,
  | 'kind'
  | 'title'
  | 'url'
  | 'merchant'
  | 'collection'
  | 'groupId'
  | 'productId'
  | 'pricePaise'
  | 'mrpPaise'
  | 'dealEndsAt'
  | 'commissionBps'
  | 'imageKey'
>;

/** What the page behind a link tells. */
export interface PickPreview {
  title?: string;
  merchant?: string;
  pricePaise?: number;
  mrpPaise?: number;
  imageUrl?: string;
}

export interface NewComparison {
  question: string;
  /** Two to four. */
  options: { label: string; pricePaise: number | null; pickId: string | null }[];
}

export interface PickEndpoints {
  '/v1/communities/{communityId}/market/manage/picks': {
    get: { answer: ManagedPickList };
    post: { body: PickBody; answer: AffiliatePick };
  };
  '/v1/communities/{communityId}/market/manage/picks/preview': {
    post: { body: { url: string }; answer: PickPreview };
  };
  '/v1/communities/{communityId}/market/manage/picks/{pickId}': {
    patch: { body: PickBody | { archived: boolean }; answer: AffiliatePick };
  };
  '/v1/communities/{communityId}/market/manage/comparisons': {
    get: { answer: { comparisons: ProductComparison[] } };
    post: { body: NewComparison; answer: ProductComparison };
  };
  '/v1/communities/{communityId}/market/manage/comparisons/{comparisonId}': {
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/market/picks/{pickId}/alert': {
    post: { answer: { ok: true } };
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/market/comparisons/{comparisonId}/vote': {
    post: { body: { optionId: string }; answer: ProductComparison };
  };
  '/v1/communities/{communityId}/market/picks/{pickId}/click': { post: { answer: { url: string } } };
  '/v1/communities/{communityId}/market/picks': {
    get: { query: { groupId?: string }; answer: MemberPickList };
  };
}
