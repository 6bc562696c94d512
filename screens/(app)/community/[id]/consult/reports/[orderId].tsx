import { useConsultStaff } from '@/features/consults/useConsultStaff';
import { MemberReport } from '@/features/consults/reports/MemberReport';
import { StaffReport } from '@/features/consults/reports/StaffReport';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReportOrderRoute() {
  const { id, orderId = '', rate } = useCommunityParams();
  return useConsultStaff(id) ? (
    <StaffReport key={orderId} communityId={id} orderId={orderId} />
  ) : (
    <MemberReport key={orderId} communityId={id} orderId={orderId} rateNow={rate === '1'} />
  );
}
