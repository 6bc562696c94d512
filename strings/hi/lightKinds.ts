import type { lightKinds as en } from '../en/lightKinds';
import type { HindiOf } from '../HindiOf';

export const lightKinds: HindiOf<typeof en> = {
  horoscope: { tile: 'राशिफल' },
  look: { tile: 'लुक' },
};
