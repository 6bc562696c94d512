/*
 * Places group settings inside the wide group view. Both receive the same community and group ids,
 * so frame and content stay on one group.
 */
import { useLocalSearchParams } from 'expo-router';

import { WideGroupView } from '@/features/chat/room/WideGroupView';
import { GroupSettings } from '@/features/team/settings/GroupSettings';

export default function GroupSettingsRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  const place = { communityId: id, groupId };
  return (
    <WideGroupView {...place}>
      <GroupSettings {...place} />
    </WideGroupView>
  );
}
