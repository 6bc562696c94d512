import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { PortfolioReviews } from '@/features/consults/manage/PortfolioReviews';
import { StaffOrders } from '@/features/consults/reports/StaffToWrite';
import { useConsultStaff } from '@/features/consults/useConsultStaff';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsultReviews() {
  const { id } = useCommunityParams();
  const staff = useConsultStaff(id);
  const niche = useMyCommunities().all.find((mine) => mine.id === id)?.niche;
  return staff && niche !== 'arts_crafts' ? (
    <StaffOrders communityId={id} />
  ) : (
    <PortfolioReviews communityId={id} />
  );
}
