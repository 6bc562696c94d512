export interface ReelEndpoints {
  '/v1/reels/feed': {
    get: {
      query: { communityId?: string; sort?: string; cursor?: string; limit?: number };
      answer: { reels: unknown[]; nextCursor?: string | null };
    };
  };
}
