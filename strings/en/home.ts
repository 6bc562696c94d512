import { grouped } from '../grouped';

export const home = {
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  unread: (count: number) => `${count} new`,
  share: 'Share',
  search: 'Search',
  notifications: 'Alerts',
};
