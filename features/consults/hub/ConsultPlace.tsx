import { useQuery } from '@tanstack/react-query';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { communityQuery } from '@/core/queries/community';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

import { chatLeads } from '../consultMode';
import { StaffQueue } from '../queue/StaffQueue';
import { useConsultStaff } from '../useConsultStaff';
import { ConsultHub } from './ConsultHub';

/** The queue for who answers chats in a community that is about them; the offer for everybody else. */
export function ConsultPlace({ communityId }: { communityId: string }) {
  const { all, query } = useMyCommunities();
  const isStaff = useConsultStaff(communityId);
  const mine = all.find(({ id }) => id === communityId);
  const other = useQuery({ ...communityQuery(communityId), staleTime: 60_000, enabled: !mine });
  // Before that, its own creator would look like a member.
  if (query.isPending && query.fetchStatus !== 'paused') return <SubPageSkeleton />;
  const niche = mine ? mine.niche : other.data?.niche;
  if (isStaff && chatLeads(niche)) return <StaffQueue communityId={communityId} />;
  return <ConsultHub communityId={communityId} niche={niche} isStaff={isStaff} />;
}
