import { MyConsults, StaffHistory } from '@/features/consults/manage/history';
import { useConsultStaff } from '@/features/consults/useConsultStaff';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsultHistory() {
  const { id } = useCommunityParams();
  return useConsultStaff(id) ? <StaffHistory communityId={id} /> : <MyConsults communityId={id} />;
}
