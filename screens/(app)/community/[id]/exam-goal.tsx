import { useLocalSearchParams } from 'expo-router';

import { ExamGoalPage } from '@/features/niche/exam/ExamGoalPage';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ExamGoalRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <TeamPage communityId={id}>
      <ExamGoalPage communityId={id} />
    </TeamPage>
  );
}
