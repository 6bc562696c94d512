export interface RealtimeEndpoints {
  '/v1/realtime/token': { get: { answer: { url: string; token: string } } };
  '/v1/realtime/subscribe': { post: { body: { channel: string }; answer: { token: string } } };
}
