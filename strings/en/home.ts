import { grouped } from '../grouped';
import { paid } from './home/paid';

export const home = {
  workTab: 'Work with me',
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  unread: (count: number) => `${count} new`,
  share: 'Share',
  shareMessage: (name: string, address: string) => `${name} on zelmora: ${address}`,
  search: 'Search',
  notifications: 'Alerts',
  streakLine: (days: number) => {
    if (days <= 0) return 'Check in before midnight to start your streak.';
    const an = [8, 11, 18].includes(days) || (days >= 80 && days < 90);
    return `You're on ${an ? 'an' : 'a'} ${days}-day streak. Check in before midnight to keep it.`;
  },
  consultIncoming: (name: string) => `${name} wants to chat`,
  consultWaiting: (time: string) => `Waiting for ${time}`,
  consultWaitingMore: (time: string, more: number) => `Waiting for ${time} · ${more} more`,
  consultPickUp: 'Pick up',
  paid,
};
