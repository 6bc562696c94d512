import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

import { HelpHome } from './HelpHome';
import { HelpPane } from './HelpPane';

/** The help centre: who runs a community has more to ask. */
export function Help() {
  useAccountTheme();
  const { all, query } = useMyCommunities();
  if (query.isPending) return <SubPageSkeleton />;
  return all.some(({ role }) => role === 'creator') ? <HelpPane /> : <HelpHome />;
}
