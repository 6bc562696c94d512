import { useLocalSearchParams } from 'expo-router';

import { ComparisonsPage } from '@/features/market-manage/offers/comparisons/ComparisonsPage';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ComparisonsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <TeamPage communityId={id}>
      <ComparisonsPage communityId={id} />
    </TeamPage>
  );
}
