/*
 * Shows a program's plan day from two ids; no day number is passed here.
 */
import { PlanDay } from '@/features/programs/follow/PlanDay';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function RoutineTodayPage() {
  const { id, programId = '' } = useCommunityParams();
  return <PlanDay communityId={id} programId={programId} />;
}
