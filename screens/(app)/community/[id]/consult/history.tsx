/*
 * Gives ConsultSide two versions of the consult history, one for staff and one for members, both
 * bound to the same community.
 */
import { ConsultSide } from '@/features/consults/ConsultSide';
import { MyConsults, StaffHistory } from '@/features/consults/manage/history';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsultHistory() {
  const { id } = useCommunityParams();
  return (
    <ConsultSide
      communityId={id}
      staff={<StaffHistory communityId={id} />}
      member={<MyConsults communityId={id} />}
    />
  );
}
