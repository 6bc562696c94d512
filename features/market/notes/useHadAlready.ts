import { useQuery } from '@tanstack/react-query';

import type { BundleItem } from '@/contract/market';
import type { Subscription } from '@/contract/subscriptions';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { subscriptionsQuery } from '@/core/queries/me';
import { toHref } from '@/shell/toHref';

import { useMarket, useMarketCourses } from '../marketReads';

const renews = ({ status, cancelAtPeriodEnd, imported }: Subscription) =>
  !cancelAtPeriodEnd && !imported && ['active', 'trialing', 'past_due', 'grace'].includes(status);

/** What of a bundle I own or pay for already: buying it gives that a second time, and ends no plan. */
export function useHadAlready(communityId: string) {
  const { buy } = useStrings();
  const courses = useMarketCourses(communityId).data;
  const products = useMarket(communityId).data?.products;
  const plans = useQuery(subscriptionsQuery()).data;
  return ({ kind, productId }: BundleItem) => {
    if (kind === 'course') {
      const access = courses?.find((course) => course.productId === productId)?.access;
      // What a plan includes goes with the plan.
      return access?.level === 'full' && access.source !== 'plan' ? { text: buy.youOwnThis } : null;
    }
    if (kind === 'digital')
      return products?.some(({ id, owned }) => id === productId && owned) ? { text: buy.youOwnThis } : null;
    const plan = plans?.find((each) => each.productId === productId && renews(each));
    if (!plan) return null;
    const { pricePaise, interval } = plan.product;
    return {
      text: buy.paysAlready(rupees(pricePaise), buy.per[interval]),
      href: toHref(`/subscriptions/${plan.id}`),
    };
  };
}
