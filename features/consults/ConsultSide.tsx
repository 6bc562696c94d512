import type { ReactNode } from 'react';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

import { useConsultStaff } from './useConsultStaff';

interface ConsultSideProps {
  communityId: string;
  staff: ReactNode;
  member: ReactNode;
}

/** A page that the team and the members see differently. Before my role is known, a creator would look like a member. */
export function ConsultSide({ communityId, staff, member }: ConsultSideProps) {
  const { query } = useMyCommunities();
  const isStaff = useConsultStaff(communityId);
  if (query.isPending && query.fetchStatus !== 'paused') return <SubPageSkeleton />;
  return isStaff ? staff : member;
}
