import { useLocalSearchParams } from 'expo-router';

import { ShareToGroups } from '@/features/growth/share/groups/ShareToGroups';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ShareToGroupsRoute() {
  const { id, ...item } = useLocalSearchParams<{ id: string; slug: string; itemId: string }>();
  return (
    <TeamPage communityId={id}>
      <ShareToGroups communityId={id} slug={item.slug} id={item.itemId} />
    </TeamPage>
  );
}
