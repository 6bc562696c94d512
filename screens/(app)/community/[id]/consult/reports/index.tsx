/*
 * Offers the report types of a community through ConsultSide, which takes one element for staff
 * and another for members, both given the same community id.
 */
import { ConsultSide } from '@/features/consults/ConsultSide';
import { MemberReportTypes } from '@/features/consults/reports/MemberReportTypes';
import { StaffReportTypes } from '@/features/consults/reports/StaffReportTypes';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReportTypes() {
  const { id } = useCommunityParams();
  return (
    <ConsultSide
      communityId={id}
      staff={<StaffReportTypes communityId={id} />}
      member={<MemberReportTypes communityId={id} />}
    />
  );
}
