import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { TicketCategory } from '@/contract/help';
import { useChosen } from '@/core/communities/useCurrent';
import { useSuspended } from '@/core/communities/useSuspended';
import { purchaseOrdersQuery } from '@/core/queries/orders';
import type { IconName } from '@/kit/icons/glyphNames';
import { toHref } from '@/shell/toHref';

/** "community": its creator answers. "platform": the platform's own people do. */
export type GoesTo = 'community' | 'platform';

interface HelpTile {
  key: 'orders' | 'payments' | 'account' | 'report';
  icon: IconName;
  colour: string;
  category: TicketCategory;
  goesTo: GoesTo;
}

/** What people ask about most. */
export const HELP_TILES: readonly HelpTile[] = [
  { key: 'orders', icon: 'shopping-bag', colour: '#14B8A6', category: 'order', goesTo: 'community' },
  { key: 'payments', icon: 'credit-card', colour: '#1FA36B', category: 'payment', goesTo: 'platform' },
  { key: 'account', icon: 'lock', colour: '#64748B', category: 'privacy', goesTo: 'platform' },
  { key: 'report', icon: 'flag', colour: '#E23A82', category: 'report', goesTo: 'platform' },
];

export const HELP_TOPICS = ['gst', 'number', 'priority', 'cancel', 'access', 'appeal'] as const;
export type HelpTopic = (typeof HELP_TOPICS)[number];

/** What creators ask the platform besides. */
export const HELP_CATEGORIES = {
  payouts: 'dollar-sign',
  verification: 'check-circle',
  custom_service: 'tool',
  app: 'code',
  other: 'lock',
  moderation: 'alert-triangle',
} as const satisfies Partial<Record<TicketCategory, IconName>>;

interface Preset {
  target: string;
  category?: TicketCategory;
  subject?: string;
  orderId?: string;
}

/** The form for a new request, filled in as far as it is known. */
export const newRequestHref = (preset: Preset) =>
  toHref(`/(app)/help/new?${new URLSearchParams({ ...preset }).toString()}`);

const ANSWERS = {
  gst: '/(app)/purchases?segment=orders',
  cancel: '/(app)/purchases?segment=plans',
  number: '/(app)/privacy',
  priority: '/(app)/credits',
} as const;

/**
 * The community in which I have paid for something last, whichever one I have open. While a report about it is looked
 * into, the platform's own people help.
 */
function useLastSeller() {
  const orders = useInfiniteQuery(purchaseOrdersQuery()).data?.pages[0]?.orders;
  const seller = orders?.find(({ communityId, paidAt }) => communityId && paidAt)?.communityId;
  return useSuspended(seller).suspended ? 'platform' : seller;
}

/** Where the tiles and topics of the help centre lead. */
export function useHelpWays() {
  const router = useRouter();
  const { current } = useChosen();
  // Nobody answers their own call for help.
  const creatorOf = current && current.role !== 'creator' ? current.id : 'platform';
  const seller = useLastSeller() ?? creatorOf;

  function openNewRequest(category: TicketCategory, goesTo: GoesTo) {
    const answers = category === 'order' ? seller : creatorOf;
    router.push(newRequestHref({ target: goesTo === 'community' ? answers : 'platform', category }));
  }

  function openTopic(topic: HelpTopic) {
    if (topic === 'appeal' && current) router.push(toHref(`/(app)/community/${current.id}/moderation`));
    else if (topic === 'appeal' || topic === 'access') openNewRequest('access', 'community');
    else router.push(toHref(ANSWERS[topic]));
  }
  return { openNewRequest, openTopic, asksCreator: seller !== 'platform' };
}
