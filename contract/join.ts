import type { CommunitySummary } from './community';
import type { GroupJoinMode, GroupPrice, GroupType } from './group';

export interface JoinOutcome {
  outcome: 'joined' | 'already_member' | 'pending_approval' | 'payment_required';
  communityId: string;
  groupId?: string;
  /** What to buy to get in. */
  productId?: string;
}

export interface GroupJoinOutcome {
  /** "active" is also what a member's place in the group is called. */
  outcome: 'active' | 'pending_approval' | 'payment_required';
  groupId: string;
  productId?: string;
}

export interface JoinWish {
  acceptRules: boolean;
  sourceChannel?: 'link' | 'search' | 'share';
}

/** The reader's own place in the community; null for people who are not in it or not signed in. */
interface ReaderMembership {
  membership: { status: string } | null;
}

/** What anyone sees of a community. */
/** Where else a community can be found. */
export interface CommunityLink {
  kind?: string;
  label?: string;
  url: string;
}

export interface PublicCommunityPage extends CommunitySummary, ReaderMembership {
  description: string | null;
  /** One rule on each line. */
  rules: string | null;
  languages: string[];
  links?: CommunityLink[];
  creator: { id: string; displayName: string; handle: string; avatarKey: string | null; verified: boolean };
  /** Plans are sold on the creator's website, too: whoever pays there is known here by their number. */
  soldOutside?: boolean;
  groups: {
    id: string;
    name: string;
    type: GroupType;
    joinMode: GroupJoinMode;
    price: GroupPrice | null;
    membersCanPost?: boolean;
    postsPerWeek?: number;
    isFull?: boolean;
  }[];
  /** A course without a price of its own has that of its plan. */
  courses: ({ id: string; title: string } & GroupPrice)[];
  /** Those that can still be joined. In a full one, people wait for a seat. */
  classes?: ({ id: string; title: string; isFull?: boolean } & GroupPrice)[];
  bookingTypes: { id: string; title: string; pricePaise: number; durationMinutes: number }[];
  /** What is coming up, the next first. */
  events: {
    id: string;
    title: string;
    startsAt: string;
    endsAt: string | null;
    location: string | null;
    soldOut?: boolean;
  }[];
}

/** What it takes to get in. */
interface CommunityDoor {
  /** Joining costs nothing. */
  isFree: boolean;
  /** The team lets people in. */
  asksFirst?: boolean;
}

/** What an invite opens. */
export interface InvitePreview extends ReaderMembership {
  community: Omit<
    PublicCommunityPage,
    'membership' | 'creator' | 'groups' | 'courses' | 'classes' | 'bookingTypes' | 'events'
  > &
    CommunityDoor;
  creator: PublicCommunityPage['creator'];
  /**
   * The group that the invite leads to. `admits`: taking the invite lets the reader in, also a member. `productId`: it is
   * for sale, and on show nowhere, so only the invite leads the reader to where it is bought.
   */
  group?: { id: string; name: string; type: GroupType; admits?: boolean; productId?: string };
  /** The groups that the reader can open already. */
  openGroupIds: string[];
  /** The creator moves here from another place and has listed who paid there, by their numbers. */
  forImport?: boolean;
  item?: { title: string; subtitle: string | null; appPath: string };
}

/** Something that was shared by a link, as anyone sees it. */
export interface PublicItem {
  slug: string;
  id: string;
  title: string;
  subtitle: string | null;
  cardKindLabel: string;
  imageKey: string | null;
  startsAt: string | null;
  /** Where it takes place, unless that is online. */
  city?: string | null;
  /** Null where nothing is sold, 0 where it is free. */
  pricePaise: number | null;
  /** The price in words, such as "₹15 a minute"; null where it is free. */
  priceLabel: string | null;
  /** The price before a discount. */
  listPricePaise: number | null;
  /** It can still be read, but nobody should join for it. */
  isOver?: boolean;
  creator: { displayName: string; avatarKey: string | null; verified: boolean };
  community: Pick<
    PublicCommunityPage,
    'id' | 'name' | 'handle' | 'avatarKey' | 'theme' | 'niche' | 'memberCount' | 'memberCountHidden'
  > &
    CommunityDoor;
}

/** The same, as the signed-in person who opens it sees it. */
export interface SharedItem extends PublicItem {
  description: string | null;
  imageUrl: string | null;
  /** "community" where the thing has no picture of its own. */
  imageSource: 'item' | 'community';
  /** Strangers may see what it is: its link is worth sharing. */
  forAll: boolean;
  /** Where the app shows it. */
  appPath: string;
  /** "open" now, "none" for nothing to do here, anything else must be done first; "asked" waits for the team. */
  viewer: { action: 'open' | 'join' | 'buy' | 'ask' | 'asked' | 'none' };
}

export interface PublicCreatorProfile {
  handle: string;
  displayName: string;
  avatarKey: string | null;
  verified: boolean;
  tagline?: string | null;
  experienceYears?: number | null;
  city?: string | null;
  sebiRegistrationNo?: string | null;
  communities: Pick<
    CommunitySummary,
    'id' | 'name' | 'handle' | 'avatarKey' | 'theme' | 'niche' | 'memberCount' | 'memberCountHidden'
  >[];
}

export interface MemberAnswer {
  key: string;
  value: string;
}

export interface JoinEndpoints {
  '/v1/join/{code}': { get: { answer: InvitePreview }; post: { body: JoinWish; answer: JoinOutcome } };
  '/v1/communities/{communityId}/join': { post: { body: JoinWish; answer: JoinOutcome } };
  '/v1/communities/{communityId}/groups/{groupId}/join': {
    post: { body: { acceptRules: boolean; answer?: string }; answer: GroupJoinOutcome };
  };
  /** The last part may be a handle or an id. */
  '/v1/communities/handle/{handle}': { get: { answer: PublicCommunityPage } };
  '/v1/communities/{communityId}/answers': {
    get: { answer: { answers: MemberAnswer[] } };
    put: { body: { answers: MemberAnswer[] }; answer: { answers: MemberAnswer[] } };
  };
  '/v1/public/creators/{handle}': { get: { answer: PublicCreatorProfile } };
  '/v1/public/items/{slug}/{id}': { get: { query: { handle?: string }; answer: PublicItem } };
  '/v1/public/courses/{courseId}': { get: { answer: { title: string; creatorName: string } } };
  /** A short code for one of our own links, given as its path. */
  '/v1/share-links': { post: { body: { target: string }; answer: { code: string } } };
  '/v1/public/share-links/{code}': { get: { answer: { target: string } } };
  '/v1/me/items/{slug}/{id}': { get: { query: { handle?: string }; answer: SharedItem } };
}
