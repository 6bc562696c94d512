import type { owned as en } from '../../en/nicheA/owned';
import type { HindiOf } from '../../HindiOf';

export const owned: HindiOf<typeof en> = {
  yours: (count) => `आपके पास · ${count}`,
  bought: (date) => `${date} को लिया`,
  download: 'डाउनलोड',
  open: 'खोलें',
};
