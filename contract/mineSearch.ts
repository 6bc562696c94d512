import type { HueKey } from './hue';

interface InCommunity {
  communityId: string;
  communityName: string;
  communityTheme: HueKey | null;
}

export interface MineSearchPost extends InCommunity {
  id: string;
  groupId: string;
  groupName: string;
  communityAvatarKey: string | null;
  /** The part of its text around the match; may be empty. */
  snippet: string;
  title: string | null;
  publishedAt: string;
  held: boolean;
}

export interface MineSearchGroup extends InCommunity {
  id: string;
  name: string;
  memberCount: number;
  /** Null for those who read it without being a member. */
  myStatus: string | null;
  archived: boolean;
  communityAvatarKey: string | null;
}

/** One person in one community. */
export interface MineSearchPerson extends InCommunity {
  kind: 'creator' | 'team' | 'member';
  /** Of someone in the team. */
  role: string | null;
  name: string;
  alias: string | null;
  membershipId: string | null;
  avatarKey: string | null;
  isMe: boolean;
}

export interface MineSearchResult {
  /** The newest. */
  posts: MineSearchPost[];
  hasMorePosts?: boolean;
  groups: MineSearchGroup[];
  people: MineSearchPerson[];
}

export type MineSearchKind = 'all' | 'posts' | 'groups' | 'people';

export interface MineSearchEndpoints {
  '/v1/me/search': {
    get: {
      /** `authorId` is a membership. */
      query: { q: string; kind: MineSearchKind; communityId?: string; authorId?: string };
      answer: MineSearchResult;
    };
  };
}
