import { useRouter } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { useOpened } from '@/core/writes/useOpened';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { goBack } from '@/shell/goBack';

import { Chats09Header as MessagesHeader } from './Chats09';
import { inboxSettingsQuery } from './inboxSettings';
import { SettingsForm } from './SettingsForm';

interface DmSettingsViewProps {
  communityId: string;
  /** For who comes from the hub's place for asking. */
  topicsFirst?: boolean;
}

/** How members may write to the creator. All of it is saved at once, so the form waits for the fresh record. */
export function DmSettingsView({ communityId, topicsFirst }: DmSettingsViewProps) {
  const router = useRouter();
  const community = useCommunity(communityId).data;
  const query = useOpened(inboxSettingsQuery(communityId));
  if (query.data) return <SettingsForm {...{ communityId, topicsFirst }} settings={query.data} />;
  return (
    <Screen bar={<MessagesHeader subPart={community?.name} onBack={() => goBack(router)} />}>
      <ListState query={query} skeleton={<SkeletonList count={4} />} />
    </Screen>
  );
}
