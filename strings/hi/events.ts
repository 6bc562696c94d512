import type { events as en } from '../en/events';
import type { HindiOf } from '../HindiOf';
import { tiers } from './events/tiers';

export const events: HindiOf<typeof en> = {
  book: { minutes: (count) => `${count} मिनट` },
  tiers,
};
