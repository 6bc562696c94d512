/*
 * Picks the consult setup screen from the community's niche: chat mode gets the staff queue, and
 * other modes get the setup form.
 */
import { consultModeFor } from '@/features/consults/consultMode';
import { ConsultSetup } from '@/features/consults/manage/ConsultSetup';
import { useHere } from '@/features/consults/pieces/useHere';
import { StaffQueue } from '@/features/consults/queue/StaffQueue';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

export default function ConsultSetupRoute() {
  const { id } = useCommunityParams();
  const here = useHere(id);
  // The niche is read from here just below, so a skeleton stands in until it exists.
  if (!here) return <SubPageSkeleton />;
  return consultModeFor(here.niche) === 'chat' ? (
    <StaffQueue communityId={id} />
  ) : (
    <ConsultSetup communityId={id} />
  );
}
