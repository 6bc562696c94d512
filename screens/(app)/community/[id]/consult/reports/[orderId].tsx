/*
 * Shows one report order through ConsultSide, with separate staff and member views of the same
 * order.
 */
import { ConsultSide } from '@/features/consults/ConsultSide';
import { MemberReport } from '@/features/consults/reports/MemberReport';
import { StaffReport } from '@/features/consults/reports/StaffReport';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReportOrderRoute() {
  const { id, orderId = '', rate } = useCommunityParams();
  // Both views are keyed by orderId, so moving to another order drops local state. The member view
  // alone receives rateNow, set by rate=1.
  return (
    <ConsultSide
      communityId={id}
      staff={<StaffReport key={orderId} communityId={id} orderId={orderId} />}
      member={<MemberReport key={orderId} communityId={id} orderId={orderId} rateNow={rate === '1'} />}
    />
  );
}
