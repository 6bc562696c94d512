export interface MyAi {
  flags?: { enabled: boolean; paused: boolean; features: Record<string, boolean> };
  prefs: Record<string, unknown>;
}

export type CommunityAi = Record<string, unknown>;

export interface AiEndpoints {
  '/v1/me/ai': { get: { answer: MyAi } };
  '/v1/communities/{communityId}/ai': { get: { answer: CommunityAi } };
}
