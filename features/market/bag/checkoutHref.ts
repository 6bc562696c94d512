import { toHref } from '@/shell/toHref';

export interface CheckoutParams {
  /** The bag comes first without it. */
  step?: string;
  coupon?: string;
  /** One line of the bag, by its `onlyKey`. */
  only?: string;
}

export function checkoutHref(communityId: string, { step, coupon, only }: CheckoutParams = {}) {
  const query = new URLSearchParams({
    ...(step && { step }),
    ...(coupon && { coupon }),
    ...(only && { only }),
  });
  return toHref([`/community/${communityId}/market/checkout`, query.toString()].filter(Boolean).join('?'));
}
