import { toHref } from '@/shell/toHref';

/** Where people ask about money that did not arrive. */
export const payoutHelp = toHref('/help/new?target=platform&category=payouts');
