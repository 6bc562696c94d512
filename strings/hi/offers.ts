import type { offers as en } from '../en/offers';
import type { HindiOf } from '../HindiOf';

export const offers: HindiOf<typeof en> = {
  tile: '“बुक और ख़रीद” से',
};
