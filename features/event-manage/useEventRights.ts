import { useMay } from '@/core/communities/useMay';

/** All of the team may read an event and check its guests in; the rest takes a right. */
export function useEventRights(communityId: string) {
  const may = useMay(communityId);
  const [mayChange, mayRefund] = [may('products.manage'), may('orders.manage')];
  return { isCreator: may('creator'), mayChange, mayRefund, seesMoney: mayChange || mayRefund };
}
