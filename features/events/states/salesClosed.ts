import type { Event } from '@/contract/event';

export const salesClosed = ({ tiers }: Pick<Event, 'tiers'>) =>
  tiers.length > 0 && tiers.every(({ state }) => state === 'ended');
