import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { SettingsForm, type SettingsSection } from './SettingsForm';

interface CommunitySettingsProps {
  communityId: string;
  /** The part that the address asks for. */
  section?: string;
}

/** Where a community itself is changed. */
export function CommunitySettings({ communityId, section: asked }: CommunitySettingsProps) {
  const { settings: words, earnings } = useStrings();
  const section: SettingsSection = asked === 'about' || asked === 'rules' ? asked : 'hub';
  useKeepTabBar(section === 'hub' ? 'studio' : false);
  const mine = useMyCommunities().query;
  const isAllowed = useMay(communityId)('settings.manage');
  const query = useOpened(communityQuery(communityId));
  const title = { about: words.aboutRow, rules: words.rulesRow, hub: words.title }[section];

  if (mine.data && !isAllowed)
    return (
      <ManagePage title={words.title} communityId={communityId}>
        <EmptyState
          kitIcon="lock"
          title={words.roleCant}
          body={words.roleCantBody}
          secondary={earnings.backToManage}
          onSecondary={() => goToTab(PLACE_HREF.studio)}
        />
      </ManagePage>
    );
  if (!query.data || !mine.data)
    return (
      <ManagePage title={title} communityId={communityId}>
        <PageLoad query={{ ...query, data: undefined }} communityId={communityId} />
      </ManagePage>
    );
  return <SettingsForm key={section} community={query.data} section={section} title={title} />;
}
