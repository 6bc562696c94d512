import { tiers } from './events/tiers';

export const events = {
  book: { minutes: (count: number) => `${count} min` },
  tiers,
};
