/*
 * Lists the public links of the communities in which the member's role is `creator`. Communities
 * they have merely joined are filtered out, and `withSelf` is off for the card.
 */
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { SubPage } from '@/shell/SubPage';

import { YourLinksCard } from './YourLinksCard';

/** The public links of the communities that a creator runs. */
export function CommunityLinks() {
  const { linkPage, polishL, tabs } = useStrings();
  const { all } = useMyCommunities();
  return (
    <SubPage title={linkPage.communityLinks} subtitle={tabs.me} purpose={polishL.linksPurpose}>
      <YourLinksCard withSelf={false} communities={all.filter(({ role }) => role === 'creator')} />
    </SubPage>
  );
}
