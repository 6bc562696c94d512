import { lazyPart } from '@/core/boot/lazyPart';

import { useGiveawayToastStore } from './giveawayToast';

const GiveawayToastHost = lazyPart(async () => (await import('./GiveawayToastHost')).GiveawayToastHost);

/** The toast's code and texts come with the first entry. */
export const GiveawayHosts = () =>
  useGiveawayToastStore(({ toast }) => toast) ? <GiveawayToastHost /> : null;
