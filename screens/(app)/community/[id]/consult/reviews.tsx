/*
 * Chooses what the consult reviews page shows by side and by niche: members get portfolio reviews,
 * and staff get them too in arts_crafts.
 */
import { useMine } from '@/core/communities/useMine';
import { ConsultSide } from '@/features/consults/ConsultSide';
import { PortfolioReviews } from '@/features/consults/manage/PortfolioReviews';
import { StaffOrders } from '@/features/consults/reports/StaffToWrite';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsultReviews() {
  const { id } = useCommunityParams();
  // While the niche is undefined, the staff side falls to StaffOrders, like any niche other than
  // arts_crafts.
  const niche = useMine(id)?.niche;
  const portfolio = <PortfolioReviews communityId={id} />;
  return (
    <ConsultSide
      communityId={id}
      staff={niche === 'arts_crafts' ? portfolio : <StaffOrders communityId={id} />}
      member={portfolio}
    />
  );
}
