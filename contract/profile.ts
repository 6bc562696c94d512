import type { HueKey } from './hue';

export type LinkKind =
  | 'instagram'
  | 'youtube'
  | 'x'
  | 'linkedin'
  | 'whatsapp'
  | 'telegram'
  | 'github'
  | 'facebook'
  | 'threads'
  | 'pinterest'
  | 'tiktok'
  | 'snapchat'
  | 'website'
  | 'other';

/** One link of a person's page. */
export interface ProfileLink {
  label: string;
  /** With its scheme. */
  url: string;
  kind: LinkKind;
  description: string | null;
}

export type PageBlockKey = 'communities' | 'call' | 'featured' | 'reviews' | 'offers' | 'links';

/** The one offer that a page puts forward. */
export interface FeaturedItem {
  id: string;
  title: string;
  /** May begin with the price. */
  subtitle: string | null;
  priceLabel: string | null;
  imageUrl: string | null;
  /** Follows the address of the web host. */
  webPath: string;
}

export interface FeaturedPick {
  slug: 'course' | 'event' | 'product';
  id: string;
}

export interface PageBlockSettings {
  order: PageBlockKey[];
  show: Partial<Record<PageBlockKey, boolean>>;
  featured?: FeaturedItem;
}

/** A community on a person's page. */
export interface PageCommunity {
  id: string;
  handle?: string;
  name: string;
  description?: string;
  memberCount: number;
  theme?: HueKey;
  avatarKey?: string;
  coverKey?: string;
}

/** One's own page. */
export interface MyProfile extends PageBlockSettings {
  /** "creator" for who runs a community. */
  kind: string;
  handle?: string;
  displayName?: string;
  avatarKey?: string;
  bio?: string;
  tagline?: string;
  experienceYears?: number;
  practisingSince?: number;
  /** In the creator's own words; nobody has checked them. */
  qualifications: string[];
  verified: boolean;
  links: ProfileLink[];
  communities: PageCommunity[];
  /** Calls that can be booked from the page. */
  bookingTypes: {
    id: string;
    title: string;
    durationMinutes: number;
    pricePaise: number;
    communityHandle: string;
  }[];
  reviews?: { average: number; count: number };
}

/** What is left out stays as it is; of `show` single blocks may be sent. */
export interface ProfileChange {
  handle?: string;
  bio?: string;
  practisingSince?: number | null;
  qualifications?: string[];
  links?: ProfileLink[];
  order?: PageBlockKey[];
  show?: PageBlockSettings['show'];
  featured?: FeaturedPick | null;
}

/** What a page did in the last 30 days. */
export interface PageStats {
  views: number;
  linkTaps: number;
  joins: number;
}

export interface ProfileEndpoints {
  '/v1/me/profile': { get: { answer: MyProfile }; patch: { body: ProfileChange; answer: MyProfile } };
  '/v1/me/profile/handle/{handle}/availability': { get: { answer: { available: boolean } } };
  '/v1/me/page/stats': { get: { answer: PageStats } };
  /** Somebody opened one of the links of a page. */
  '/v1/creators/{handle}/profile/taps': { post: { body: { url: string }; answer: { counted: boolean } } };
}
