/** A photo that a member posted in a group. */
export interface WallPhoto {
  /** That of its post. */
  id: string;
  assetId: string | null;
  width: number | null;
  height: number | null;
  /** Further pictures of the same post: who lets it through lets them all through. */
  furtherIds: string[];
  caption: string | null;
  alias: string;
  reactionCount: number;
  /** False while it waits for the team. */
  approved: boolean;
  /** The team likes it most. */
  pick: boolean;
}

export interface WallPhotoList {
  /** The newest first. Members get what is approved, and their own. */
  photos: WallPhoto[];
  pendingCount: number;
}

export interface PhotoWallEndpoints {
  '/v1/communities/{communityId}/groups/{groupId}/photos': { get: { answer: WallPhotoList } };
  '/v1/communities/{communityId}/groups/{groupId}/photos/{messageId}/approve': {
    /** With `instead`, one that was rejected goes up after all. */
    post: { body: { instead?: 'remove' }; answer: { ok: true } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/photos/{messageId}/reject': {
    post: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/photos/{messageId}/pick': {
    put: { body: { pick: boolean }; answer: { ok: true } };
  };
}
