import { useLocalSearchParams } from 'expo-router';

import { WideGroupView } from '@/features/chat/room/WideGroupView';
import { GroupSettings } from '@/features/team/settings/GroupSettings';
import { useWideShell } from '@/shell/wide/useWideShell';

export default function GroupSettingsRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  const place = { communityId: id, groupId };
  const settings = <GroupSettings {...place} />;
  return useWideShell() ? <WideGroupView {...place}>{settings}</WideGroupView> : settings;
}
