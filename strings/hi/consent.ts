import type { consent as en } from '../en/consent';
import type { HindiOf } from '../HindiOf';

export const consent: HindiOf<typeof en> = {
  updatedOne: (title) => `${title} में बदलाव हुआ है`,
  updatedMany: 'हमारी शर्तें बदली हैं',
  updatedRead: 'पढ़ें',
  updatedOk: 'ठीक है',
};
