import type { MessageAuthor } from './groupMessage';
import type { Keyed } from './keyed';
import type { NewReel } from './reelMaking';

export type ReelStatus = 'draft' | 'scheduled' | 'archived' | 'published';
export type ReelSort = 'newest' | 'watched';
export type CaptionStyle = 'bold_pop' | 'subtitle_bar' | 'word_by_word' | 'minimal' | 'none';

/** Times are seconds from the reel's start. */
export interface CaptionLine {
  text: string;
  start: number;
  end: number;
}

export interface Reel {
  id: string;
  communityId: string;
  /** Its first line serves as a title. */
  caption?: string;
  status: ReelStatus;
  /** Held back by moderation. */
  hold: boolean;
  pinned: boolean;
  createdAt: string;
  publishedAt?: string;
  scheduledAt?: string;
  views: number;
  likes: number;
  shares: number;
  comments: number;
  /** People who joined the community from this reel. */
  joins?: number;
  viewer: { liked: boolean; saved: boolean };
  community: { handle: string; name: string; creatorName?: string };
  cta: { kind: 'product' | 'course' | 'group'; id: string; label: string } | null;
  playback: { status: 'ready' | 'processing' | 'failed'; url?: string; thumbnailUrl?: string };
  /** A brand paid for it; whoever watches is told. */
  paidPartnership?: boolean;
  captionLines: CaptionLine[];
  captionStyle?: CaptionStyle;
  captionLanguage?: 'en' | 'hi' | 'hi-en';
}

export interface ReelsFeedPage {
  reels: Reel[];
  nextCursor?: string | null;
}

export interface ReelComment extends Pick<MessageAuthor, 'isStaff' | 'staffRole'>, Keyed {
  id: string;
  author: string;
  mine: boolean;
  /** Its author may, and those of the team who look after posts. */
  mayDelete: boolean;
  body: string;
  createdAt: string;
}

/** The video services that a community's reels and live sessions run on; "fake" is the platform's own. */
export interface ReelProviders {
  video: string;
  live: string;
}

interface ReelLike {
  liked: boolean;
  likes: number;
}

export interface ReelShare {
  reelId: string;
  shares: number;
  /** Of an invite to the community. */
  joinCode?: string;
}

export interface ReelEndpoints {
  '/v1/reels/feed': {
    get: {
      query: { communityId?: string; sort?: 'watched'; cursor?: string; limit?: number };
      answer: ReelsFeedPage;
    };
  };
  '/v1/reels/{reelId}': { get: { answer: Reel } };
  '/v1/reels/{reelId}/like': { post: { answer: ReelLike }; delete: { answer: ReelLike } };
  '/v1/reels/{reelId}/comments': {
    get: { answer: { comments: ReelComment[] } };
    post: { body: { body: string } & Keyed; answer: ReelComment };
  };
  '/v1/reels/{reelId}/comments/{commentId}': { delete: { answer: { ok: true } } };
  '/v1/reels/{reelId}/share': { post: { answer: ReelShare } };
  '/v1/communities/{communityId}/reels': {
    get: { answer: { reels: Reel[] } };
    post: { body: NewReel; answer: Reel };
  };
  '/v1/communities/{communityId}/reels/providers': { get: { answer: ReelProviders } };
}
