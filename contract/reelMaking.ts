import type { CaptionLine, CaptionStyle, Reel } from './reels';

export type CaptionLanguage = NonNullable<Reel['captionLanguage']>;
export type ReelAudience = 'everyone' | 'members' | 'groups';

export interface NewReel {
  /** The film. */
  assetId: string;
  caption: string | null;
  coverAssetId: string | null;
  /** The groups it is for; with another audience, those that hear of it. */
  groupIds: string[];
  audience: ReelAudience;
  notifyMembers: boolean;
  paidPartnership: boolean;
  cta: Reel['cta'];
  draft?: true;
  scheduledAt?: string;
}

/** The form's fields too: an earlier try may have made the reel before they were changed. */
export interface ReelChange extends Partial<Omit<NewReel, 'assetId'>> {
  status?: 'published' | 'archived';
  pinned?: boolean;
}

export interface AiVideoStatus {
  clips: boolean;
  captions: boolean;
}

/** A part of a longer film, in seconds from its start. */
export interface ClipPick {
  title: string;
  startSeconds: number;
  endSeconds: number;
}

export interface ClipSuggestion {
  id: string;
  clips: ClipPick[];
}

/** How captions are asked for, and how they look. */
interface CaptionWish {
  languages: ('en' | 'hi')[];
  language?: CaptionLanguage;
}

export interface SavedCaptions {
  style: CaptionStyle;
  lines: CaptionLine[];
  language?: CaptionLanguage;
}

export interface ReelMakingEndpoints {
  '/v1/communities/{communityId}/reels/{reelId}': { patch: { body: ReelChange; answer: Reel } };
  '/v1/communities/{communityId}/ai/video/status': { get: { answer: AiVideoStatus } };
  '/v1/communities/{communityId}/ai/video/reels/{reelId}/captions': {
    post: { body: { languages: ('en' | 'hi')[]; style: CaptionStyle }; answer: Reel };
  };
  '/v1/communities/{communityId}/reels/{reelId}/captions': {
    post: { body: CaptionWish; answer: Reel };
    put: { body: SavedCaptions; answer: Reel };
  };
  '/v1/communities/{communityId}/ai/video/clips': {
    post: { body: { url: string; language: 'en' }; answer: ClipSuggestion };
  };
  '/v1/communities/{communityId}/reels/clips': { post: { body: { url: string }; answer: ClipSuggestion } };
  '/v1/communities/{communityId}/reels/clips/{suggestionId}': {
    put: { body: { clips: ClipPick[] }; answer: { reels: Reel[] } };
  };
}
