import type { TicketCategory } from '@/contract/help';

import { PLATFORM } from './createTicket';

const TO_CREATOR: readonly TicketCategory[] = ['order', 'access', 'appeal', 'other'];
const TO_PLATFORM: readonly TicketCategory[] = ['payment', 'privacy', 'app', 'report'];
const OF_CREATORS: readonly TicketCategory[] = ['payouts', 'verification', 'custom_service', 'moderation'];
const ALL = [...TO_CREATOR, ...TO_PLATFORM, ...OF_CREATORS];

/** What a request to this side can be about. What the page was opened with is always among it. */
export function categoriesFor(target: string, isCreator: boolean, asked?: string): readonly TicketCategory[] {
  const offered: readonly TicketCategory[] =
    target === PLATFORM ? [...TO_PLATFORM, ...(isCreator ? OF_CREATORS : []), 'other'] : TO_CREATOR;
  const given = ALL.find((category) => category === asked);
  return given && !offered.includes(given) ? [given, ...offered] : offered;
}
