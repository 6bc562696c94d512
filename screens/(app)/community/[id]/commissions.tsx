/*
 * Shows a community's order money, keyed by id so switching community starts with fresh state.
 */
import { OrderMoney } from '@/features/work/creator/OrderMoney';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function CommissionsMoney() {
  const { id } = useCommunityParams();
  return <OrderMoney key={id} communityId={id} />;
}
