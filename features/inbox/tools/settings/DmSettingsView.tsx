import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { DmSettings } from '@/contract/directMessage';
import { useCommunity } from '@/core/communities/useCommunity';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { goBack } from '@/shell/goBack';

import { Chats09Header } from './Chats09';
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
  const { data, error, refetch, isFetchedAfterMount } = useQuery({
    ...inboxSettingsQuery(communityId),
    refetchOnMount: 'always',
  });
  const [settings, setSettings] = useState<DmSettings>();
  if (settings) return <SettingsForm {...{ communityId, settings, topicsFirst }} />;
  if (data && isFetchedAfterMount && !error) setSettings(data);
  return (
    <Screen bar={<Chats09Header subPart={community?.name} onBack={() => goBack(router)} />}>
      <ListState query={{ data: undefined, error, refetch }} skeleton={<SkeletonList count={4} />} />
    </Screen>
  );
}
