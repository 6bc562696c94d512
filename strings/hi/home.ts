import type { home as en } from '../en/home';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';

export const home: HindiOf<typeof en> = {
  members: (count) => `${grouped(count)} मेंबर`,
  unread: (count) => `${count} नए`,
  share: 'शेयर करें',
  search: 'खोजें',
  notifications: 'अलर्ट',
};
