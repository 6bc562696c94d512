import { OrderMoney } from '@/features/work/creator/OrderMoney';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function CommissionsMoney() {
  const { id } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <OrderMoney key={id} communityId={id} />
    </TeamPage>
  );
}
