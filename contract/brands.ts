export type BrandDealStage = 'new' | 'negotiating' | 'live' | 'done' | 'declined';

/** A brand's enquiry to a creator. */
export interface BrandEnquiry {
  id: string;
  brandName: string;
  contactName?: string;
  contactEmail: string;
  replyCc: string | null;
  brief: string;
  budgetPaise: number | null;
  gstin?: string;
  status: BrandDealStage;
  notes: string | null;
  declineReason: string | null;
  canDm: boolean;
}

/** What a brand writes to a creator. */
export type NewEnquiry = Pick<
  BrandEnquiry,
  'brandName' | 'contactName' | 'contactEmail' | 'brief' | 'budgetPaise' | 'gstin'
> & {
  /** The same for every try of one form: a brand cannot look up whether an unanswered one arrived. */
  requestKey: string;
};

export type EnquiryChange = Partial<Pick<BrandEnquiry, 'status' | 'notes' | 'declineReason'>> & {
  /** The brand hears of the decline. */
  tellBrand?: true;
};

/** The inbox thread in which the creator answers a brand. */
export interface DealThread {
  communityId: string;
  threadId: string;
}

export interface KitFormat {
  kind: string;
  title: string;
  fromPaise: number;
  terms: string | null;
}

export interface AudienceShare {
  label: string;
  percent: number;
}

/** What a creator shows to brands. */
export interface MediaKit {
  pitchLine: string | null;
  fromPaise: number | null;
  replyTimeLabel: string | null;
  city: string | null;
  languages: string | null;
  showMembers: boolean;
  showEngagement: boolean;
  formats: KitFormat[];
  brands: { name: string }[];
  audience: { ageBands?: AudienceShare[]; topCities?: AudienceShare[]; professions?: AudienceShare[] };
  activeWeeklyPercent: number | null;
  topLanguage: string | null;
  reelViewsMonthly?: number;
  enquiryUrl: string | null;
  shareText: string;
}

/** What is left out stays. */
export type MediaKitChange = Partial<
  Pick<
    MediaKit,
    | 'pitchLine'
    | 'fromPaise'
    | 'replyTimeLabel'
    | 'city'
    | 'languages'
    | 'showMembers'
    | 'showEngagement'
    | 'formats'
    | 'brands'
    | 'audience'
  >
>;

export interface WorkWithMe extends MediaKit {
  creator: { displayName: string; avatarKey: string | null };
}

export interface BrandEndpoints {
  '/v1/me/brand-enquiries': { get: { answer: BrandEnquiry[] } };
  '/v1/me/brand-enquiries/{enquiryId}': { patch: { body: EnquiryChange; answer: BrandEnquiry } };
  '/v1/me/brand-enquiries/{enquiryId}/reply': { post: { answer: DealThread } };
  '/v1/me/media-kit': {
    get: { answer: MediaKit };
    patch: { body: MediaKitChange; answer: MediaKit };
  };
  '/v1/public/communities/{communityId}/enquiries': { post: { body: NewEnquiry; answer: { id: string } } };
  '/v1/communities/{communityId}/work-with-me': { get: { answer: WorkWithMe } };
}
