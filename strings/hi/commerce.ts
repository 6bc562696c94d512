import type { commerce as en } from '../en/commerce';
import type { HindiOf } from '../HindiOf';

export const commerce: HindiOf<typeof en> = {
  hubCrumb: (community) => `बुकिंग और ख़रीद · ${community}`,
  ago: {
    now: 'अभी-अभी',
    min: (minutes) => `${minutes} मिनट पहले`,
    hr: (hours) => `${hours} घंटे पहले`,
    day: (days) => `${days} दिन पहले`,
  },
};
