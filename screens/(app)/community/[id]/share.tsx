import { useLocalSearchParams } from 'expo-router';

import { SharePage } from '@/features/growth/share/page/SharePage';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ShareRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <TeamPage communityId={id}>
      <SharePage communityId={id} />
    </TeamPage>
  );
}
