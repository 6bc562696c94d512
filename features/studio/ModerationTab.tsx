import { useMyCommunities } from '@/core/communities/useMyCommunities';

import { ManageHome } from './home/ManageHome';

/** The studio of whoever only moderates: the communities that they work for. */
export function ModerationTab() {
  const { all } = useMyCommunities();
  return <ManageHome communities={all.filter(({ role }) => role !== 'member')} />;
}
