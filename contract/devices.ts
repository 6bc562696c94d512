/** One place where a person is signed in. */
export interface SignedInDevice {
  id: string;
  /** "web" is a browser. */
  platform: string;
  model: string | null;
  osVersion: string | null;
  seenAt: string;
  /** The one that asks. */
  current: boolean;
}

export interface DeviceEndpoints {
  '/v1/me/devices': { get: { answer: { devices: SignedInDevice[] } } };
  '/v1/me/devices/{id}': { delete: { answer: { ok: true } } };
}
