/*
 * Shows the kind of a task beside the people it is set for. audienceOf stands apart from the
 * component so that the rows of a list can use the same wording; a group's name goes before a
 * batch's, and with neither the task is for all.
 */
import { StyleSheet, View } from 'react-native';

import type { Task } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { KindTag } from '@/kit/figures/KindTag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import type { Strings } from '@/strings/Strings';

/** Whom a task is set for. */
export const audienceOf = (
  { groupName, batchName }: Pick<Task, 'groupName' | 'batchName'>,
  words: Strings['tasks'],
) => (groupName ? words.forGroup(groupName) : batchName ? words.forBatch(batchName) : words.forAll);

/** What kind of work it is, and for whom. */
export function TaskTags({ task }: { task: Task }) {
  const { c } = useTheme();
  const words = useStrings().tasks;
  return (
    <View style={styles.row}>
      <KindTag kind="submission" label={words.kinds[task.kind]} />
      <Text numberOfLines={1} style={[typeStyle('meta'), styles.whom, { color: c.meta }]}>
        {audienceOf(task, words)}
      </Text>
    </View>
  );
}

/**
 * The audience may shrink, so a long name is cut within its one line and the row keeps its width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  whom: { flexShrink: 1 },
});
