import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import type { StepItem } from '../rows/StepLine';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { learnText } from './learnText';
import { useLearnTrack } from './useLearnTrack';

/** Steps on filled dots, joined by a line. */
export const LStepList = ({ steps }: { steps: readonly StepItem[] }) => (
  <View role="list">
    {steps.map((step, at) => (
      <Step key={`${at} ${step.title}`} step={step} number={at + 1} last={at === steps.length - 1} />
    ))}
  </View>
);

function Step({ step, number, last }: { step: StepItem; number: number; last: boolean }) {
  const { c, isDark } = useTheme();
  const track = useLearnTrack();
  const { title, meta, state, n = number, onPress } = step;
  const done = state === 'done';
  const now = state === 'now';
  const fill = done ? c.primary : now ? '#D9400F' : isDark ? c.inset : '#E3E7F0';
  const words = (
    <>
      <Text style={[learnText.t, { color: c.ink }]}>{title}</Text>
      {meta ? <Text style={[learnText.m, styles.meta, { color: c.meta }]}>{meta}</Text> : null}
    </>
  );
  return (
    <View role="listitem" style={styles.step}>
      <View style={styles.side}>
        <View style={[styles.dot, { backgroundColor: fill }]}>
          {done ? (
            <KitIcon name="check" size="xs" color="#FFFFFF" />
          ) : (
            <Text style={[typeStyle('count'), { color: now ? '#FFFFFF' : c.meta }]}>{n}</Text>
          )}
        </View>
        {last ? null : <View style={[styles.line, { backgroundColor: done ? c.primary : track }]} />}
      </View>
      {onPress ? (
        <Press role="button" onPress={onPress} style={[styles.grow, !last && styles.room]}>
          {words}
        </Press>
      ) : (
        <View style={[styles.grow, !last && styles.room]}>{words}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12 },
  side: { alignItems: 'center' },
  dot: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, width: 2, minHeight: 12, borderRadius: 1, marginVertical: 4 },
  grow: { flex: 1, minWidth: 0, paddingTop: 2 },
  room: { paddingBottom: 16 },
  meta: { marginTop: 1 },
});
