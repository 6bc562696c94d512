export interface PushDeviceEndpoints {
  /** Where this session's phone takes notifications, and the zone of its clock. */
  '/v1/me/push-device': {
    put: { body: { platform: 'android'; token: string; tz?: string }; answer: { ok: true } };
  };
}
