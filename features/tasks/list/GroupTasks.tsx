import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { tasksQuery } from '@/core/queries/tasks';
import { QuizNextNote } from '@/features/tests/quiz/QuizNextNote';
import { Card } from '@/kit/cards/Card';

import { useCanReview } from '../useReviewAccess';
import { openGroupTasks } from './openGroupTasks';
import { TaskRow } from './TaskRow';

interface GroupTasksProps {
  communityId: string;
  groupId: string;
}

/** Under the newest post of a group: when its next quiz comes, and what is to do. */
export function GroupTasks({ communityId, groupId }: GroupTasksProps) {
  const tasks = openGroupTasks(useQuery({ ...tasksQuery(communityId), staleTime: 60_000 }).data, groupId);
  const canReview = useCanReview(communityId);
  return (
    <View style={styles.block}>
      <QuizNextNote communityId={communityId} groupId={groupId} style={styles.part} />
      {tasks.length > 0 ? (
        <Card kind="list" divided style={styles.part}>
          {tasks.map((task) => (
            <TaskRow key={task.id} communityId={communityId} task={task} staff={canReview} />
          ))}
        </Card>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 14 },
  // Each brings its own room: a channel's post ends with a line right above.
  part: { marginVertical: 8 },
});
