import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Task } from '@/contract/tasks';
import { useTimely } from '@/core/clock/useTimely';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { TaskTags } from '../list/TaskTags';
import { type ChildTask, isClosed, takesWork } from '@/core/format/taskRules';
import { DemoRow } from './DemoRow';
import { DueLine, LastTry, usePageWords } from './pieces';

export interface TaskPageProps {
  communityId: string;
  task: ChildTask;
  onBack: () => void;
  /** The choice between several children. */
  forWhom?: ReactNode;
}

interface TaskFrameProps extends TaskPageProps {
  title?: string;
  subtitle?: string;
  /** In place of the task's own words. */
  head?: ReactNode;
  /** In place of the row that opens the example. */
  demo?: ReactNode;
  /** In place of the last try. */
  tries?: ReactNode;
  bar?: ReactNode;
  children?: ReactNode;
}

/** A task as a member meets it: what to do and until when, and how to send it. */
export function TaskFrame({ communityId, task, onBack, forWhom, title, subtitle, ...parts }: TaskFrameProps) {
  const page = usePageWords(communityId);
  const { closed } = useStrings().tasks;
  const { head, demo, tries, bar, children } = parts;
  return (
    <CoursePageFrame
      header={
        <SubTop
          title={title ?? page.title}
          subtitle={subtitle ?? (title ? page.sub : page.name)}
          onBack={onBack}
        />
      }
      bar={bar}
    >
      {head ?? <TaskCard task={task} />}
      {demo ?? (task.demo ? <DemoRow communityId={communityId} task={task} /> : null)}
      {forWhom}
      {isClosed(task) ? <Note tone="meta" kitIcon="lock" text={closed} /> : null}
      {children}
      {tries ?? <LastTry communityId={communityId} task={task} />}
    </CoursePageFrame>
  );
}

/** What is to be done, until when, and what it is judged by. */
function TaskCard({ task }: { task: Task }) {
  const { c } = useTheme();
  const {
    nicheB: { task: taskWords },
    tasks,
  } = useStrings();
  const { useWords: withWords, aim } = taskWords;
  const { title, instructions, words, target, rubric } = task;
  const told = instructions && words.length > 0 ? withWords(instructions, words.length) : instructions;
  return (
    <Card style={styles.card}>
      <DueLine task={task} />
      <LateLine task={task} />
      <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
        {title}
      </Text>
      <TaskTags task={task} />
      {told ? (
        <Text selectable style={[typeStyle('body'), { color: c.ink2 }]}>
          {told}
        </Text>
      ) : null}
      {words.length > 0 ? (
        <View style={styles.words}>
          {words.map((word) => (
            <Tag key={word} tone="soft" label={word} />
          ))}
        </View>
      ) : null}
      {target ? <Tag tone="soft" label={aim(target)} /> : null}
      {rubric.map(({ criterion, maxPoints }) => (
        <Text key={criterion} style={[typeStyle('meta'), { color: c.meta }]}>
          {dotted(criterion, tasks.maxPoints(maxPoints))}
        </Text>
      ))}
    </Card>
  );
}

/** A weekday alone would be taken for the next one. */
function LateLine({ task }: { task: Task }) {
  const { c } = useTheme();
  const { wasDue } = useStrings().nicheB.task;
  const { dueAt, mine } = task;
  const isLate = useTimely((now) => dueAt !== null && Date.parse(dueAt) <= now);
  if (!dueAt || !isLate || mine || !takesWork(task)) return null;
  return <Text style={[typeStyle('meta'), { color: c.meta }]}>{wasDue(dayMonth(dueAt, INDIA))}</Text>;
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
