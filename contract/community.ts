export interface CommunityEndpoints {
  '/v1/me/communities': { get: { answer: { running: unknown[]; joined: unknown[]; staffing: unknown[] } } };
}
