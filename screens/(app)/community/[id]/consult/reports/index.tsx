import { useConsultStaff } from '@/features/consults/useConsultStaff';
import { MemberReportTypes } from '@/features/consults/reports/MemberReportTypes';
import { StaffReportTypes } from '@/features/consults/reports/StaffReportTypes';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReportTypes() {
  const { id } = useCommunityParams();
  return useConsultStaff(id) ? <StaffReportTypes communityId={id} /> : <MemberReportTypes communityId={id} />;
}
