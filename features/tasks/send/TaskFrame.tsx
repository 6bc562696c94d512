import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { Task } from '@/contract/tasks';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { DemoRow } from './DemoRow';
import { DueLine, LastTry, usePageWords } from './pieces';

export interface TaskPageProps {
  communityId: string;
  task: Task;
  onBack: () => void;
}

interface TaskFrameProps extends TaskPageProps {
  title?: string;
  /** In place of the task's own words. */
  head?: ReactNode;
  bar?: ReactNode;
  children?: ReactNode;
}

/** A task as a member meets it: what to do and until when, and how to send it. */
export function TaskFrame({ communityId, task, onBack, title, head, bar, children }: TaskFrameProps) {
  const { c } = useTheme();
  const page = usePageWords(communityId);
  const { nicheB, tasks } = useStrings();
  return (
    <CoursePageFrame
      header={<SubTop title={title ?? page.title} subtitle={page.sub} onBack={onBack} />}
      bar={bar}
    >
      {head ?? (
        <Card style={styles.card}>
          <DueLine task={task} />
          <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
            {task.title}
          </Text>
          {task.instructions ? (
            <Text selectable style={[typeStyle('body'), { color: c.ink2 }]}>
              {task.instructions}
            </Text>
          ) : null}
          {task.target ? <Tag tone="soft" label={nicheB.task.aim(task.target)} /> : null}
          {task.rubric.map(({ criterion, maxPoints }) => (
            <Text key={criterion} style={[typeStyle('meta'), { color: c.meta }]}>
              {dotted(criterion, tasks.maxPoints(maxPoints))}
            </Text>
          ))}
        </Card>
      )}
      {task.demo ? <DemoRow communityId={communityId} task={task} /> : null}
      {children}
      <LastTry communityId={communityId} task={task} />
    </CoursePageFrame>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
