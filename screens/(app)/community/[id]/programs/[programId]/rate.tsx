/*
 * Opens the rating page for a program. RateProgram receives just ids, with no loader around it
 * here.
 */
import { RateProgram } from '@/features/programs/RateProgram';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function RateProgramScreen() {
  const { id, programId = '' } = useCommunityParams();
  return <RateProgram communityId={id} programId={programId} />;
}
