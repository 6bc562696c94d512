export interface PushDeviceEndpoints {
  /** Where this session's phone takes notifications. */
  '/v1/me/push-device': { put: { body: { platform: 'android'; token: string }; answer: { ok: true } } };
}
