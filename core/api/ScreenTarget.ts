import type { ScreenPart, ScreenView } from '@/contract/screens';

export interface ScreenTarget {
  groupId?: string;
  /** A group's read also covers the community around it. */
  shell?: boolean;
  /** Further paths of one of the account's own screens. */
  extra?: string[];
  /** Paths that become known after arming; asked for each request anew. */
  later?: () => string[];
  serveMs?: number;
}

export type FetchParts = (
  screen: string,
  communityId: string,
  view: ScreenView,
  target: ScreenTarget,
) => Promise<ScreenPart[]>;
