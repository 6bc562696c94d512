/*
 * Opens the shared NewPlan form in diet mode, taking the id from the route and the name from
 * program context.
 */
import { NewPlan } from '@/features/programs/manage/NewPlan';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useProgramContext } from '@/features/programs/frame/useProgramContext';

export default function NewPlanPage() {
  const { id } = useCommunityParams();
  return <NewPlan mode="diet" communityId={id} communityName={useProgramContext().communityName} />;
}
