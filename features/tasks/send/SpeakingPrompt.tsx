/*
 * Draws the card that tells a member what to speak about, on a gradient, with a countdown while
 * the due time is ahead. The text and words come from `task`, the current time from `useNow`, and
 * nothing is changed or sent from here.
 */
import { StyleSheet, View } from 'react-native';

import type { Task } from '@/contract/tasks';
import { countdown } from '@/core/format/countdown';
import { useStrings } from '@/core/locale/useStrings';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

/** What to speak about, the words to use, and what to aim for. */
export function SpeakingPrompt({ task }: { task: Task }) {
  const { c } = useTheme();
  const { tasks, nicheB } = useStrings();
  const { speak } = tasks;
  // One `now` serves both the check and the countdown, so a countdown is shown only for a time
  // still ahead.
  const now = useNow();
  const { dueAt, instructions, title, target } = task;
  // The aim is added as the last chip in a new array, which leaves `task.words` as it was. With
  // two words and a target there are three chips.
  const words = target ? [...task.words, nicheB.task.aim(target)] : task.words;
  // Empty instructions fall back to the title. A due time that can't be parsed gives NaN, which is
  // not greater than `now`, so no countdown appears.
  return (
    <View style={styles.prompt}>
      <Grad colors={c.gradient} radius={20} />
      <View style={styles.line}>
        <View style={styles.dot} />
        <Text style={[typeStyle('meta'), styles.kicker]}>{speak.kicker}</Text>
        {dueAt && Date.parse(dueAt) > now ? (
          <Text style={[typeStyle('chip'), styles.left]}>{countdown(dueAt, now)}</Text>
        ) : null}
      </View>
      <Text role="heading" style={[typeStyle('heading'), styles.white]}>
        {instructions || title}
      </Text>
      {words.length > 0 ? (
        <View style={styles.words}>
          {words.map((word) => (
            <Text key={word} style={[typeStyle('chip'), styles.word]}>
              {word}
            </Text>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * `flex: 1` on the kicker pushes the countdown to the far edge, and `tabular-nums` keeps its
 * digits equally wide, so it does not shift as they change. The prompt's radius of 20 matches the
 * one given to `Grad`.
 */
const styles = StyleSheet.create({
  prompt: { padding: 18, gap: 12, borderRadius: 20, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: '#FFFFFF' },
  white: { color: '#FFFFFF' },
  kicker: { flex: 1, color: '#FFFFFF', fontFamily: font.rn.extrabold, letterSpacing: 0.72 },
  left: { color: '#FFFFFF', fontVariant: ['tabular-nums'] },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  word: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 8,
    overflow: 'hidden',
    color: '#FFFFFF',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
