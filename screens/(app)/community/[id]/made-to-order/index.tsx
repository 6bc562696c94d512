/*
 * Shows the made-to-order store for the community id taken from the params.
 */
import { MadeToOrderScreen } from '@/features/work/store/MadeToOrderScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function MadeToOrder() {
  const { id } = useCommunityParams();
  return <MadeToOrderScreen communityId={id} />;
}
