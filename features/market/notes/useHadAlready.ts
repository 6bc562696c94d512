import { useQuery } from '@tanstack/react-query';

import type { BundleItem } from '@/contract/market';
import { planIsLive } from '@/core/format/plans';
import { useStrings } from '@/core/locale/useStrings';
import { subscriptionsQuery } from '@/core/queries/me';
import { toHref } from '@/shell/toHref';

import { useMarket, useMarketCourses } from '../marketReads';

/** What of a bundle I have already: files and courses would come a second time, months are added to my plan. */
export function useHadAlready(communityId: string) {
  const { buy } = useStrings();
  const courses = useMarketCourses(communityId).data;
  const products = useMarket(communityId).data?.products;
  const plans = useQuery(subscriptionsQuery()).data;
  return ({ kind, productId }: BundleItem) => {
    if (kind === 'course') {
      const access = courses?.find((course) => course.productId === productId)?.access;
      // What a plan includes goes with the plan, here or on the creator's website.
      const isOwn = access?.level === 'full' && access.source !== 'plan' && access.source !== 'outside';
      return isOwn ? { text: buy.youOwnThis } : null;
    }
    if (kind === 'digital')
      return products?.some(({ id, owned }) => id === productId && owned) ? { text: buy.youOwnThis } : null;
    const plan = plans?.find(
      (each) => each.productId === productId && planIsLive(each) && each.status !== 'pending',
    );
    return plan ? { text: buy.addsToPlan, href: toHref(`/subscriptions/${plan.id}`) } : null;
  };
}
