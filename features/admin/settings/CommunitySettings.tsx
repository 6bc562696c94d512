/*
 * Decides what a person sees on the settings of a community: a refusal, a loading page or the
 * form. The right to manage and the community's data arrive separately, and the form waits for
 * both.
 */
import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { EmptyState } from '@/kit/states/EmptyState';
import { useOpenWhileWriting } from '@/shell/frame/useOpenWhileWriting';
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
  // An unknown or absent section falls back to the hub.
  const section: SettingsSection = asked === 'about' || asked === 'rules' ? asked : 'hub';
  useKeepTabBar(section === 'hub' ? 'studio' : false);
  const { query } = useMyCommunities();
  // Open at once when the right is there; a refusal has to wait until the list has loaded and is
  // not being fetched again.
  const isOpen = useOpenWhileWriting(useMay(communityId)('settings.manage'));
  // A right that was just given is on its way into the list.
  const isKnown = isOpen || (query.data !== undefined && !query.isFetching);
  const { data, error, refetch } = useOpened(communityQuery(communityId));
  const title = { about: words.aboutRow, rules: words.rulesRow, hub: undefined }[section];

  // Comes before the data check, so somebody without the right is told so even if the community
  // never loads.
  if (isKnown && !isOpen)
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
  if (!data || !isKnown) return <ManagePageLoading {...{ title, communityId, error }} onRetry={refetch} />;
  // The key remounts the form when the section changes, so state held in it does not carry over to
  // another section.
  return <SettingsForm key={section} community={data} section={section} title={title} />;
}
