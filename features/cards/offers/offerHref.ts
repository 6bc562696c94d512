import { itemHref } from '@/auth/links/itemHref';
import type { OfferCardData } from '@/contract/offers';

/** What its page needs to know of an item. */
export type Opened = Pick<OfferCardData, 'kind' | 'id' | 'coupon' | 'challenge' | 'pick'>;

/** The page of an offered item. A valid coupon goes along, or the page would ask more than the card says. */
export function offerHref({ kind, id, coupon, challenge }: Opened, communityId: string) {
  if (kind === 'work')
    return { pathname: '/(app)/community/[id]/dm', params: { id: communityId, tab: 'work' } };
  if (kind === 'challenge')
    return challenge?.groupId
      ? {
          pathname: '/(app)/community/[id]/groups/[groupId]/challenges/[challengeId]',
          params: { id: communityId, groupId: challenge.groupId, challengeId: id },
        }
      : undefined;
  const page = itemHref(kind === 'call' ? 'session' : kind, id, communityId);
  return page && coupon?.valid ? { ...page, params: { ...page.params, coupon: coupon.code } } : page;
}
