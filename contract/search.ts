/*
 * Describes the public community search: a query of optional filters goes in, and a list of hits
 * comes back, each with its creator's name, picture and verified mark.
 */
import type { NicheKey } from './niche';

export interface PublicCommunityHit {
  id: string;
  handle: string;
  name: string;
  avatarKey: string | null;
  coverKey: string | null;
  niche: NicheKey | null;
  theme: string | null;
  description: string | null;
  memberCount: number;
  memberCountHidden: boolean;
  creator: { displayName: string; avatarKey: string | null; verified: boolean };
}

export interface SearchEndpoints {
  '/v1/public/search': {
    get: {
      query: { q?: string; niche?: NicheKey; limit?: number };
      answer: { results: PublicCommunityHit[] };
    };
  };
}
