/*
 * Draws a list of steps as dots joined by a line, with the words beside them. Each step draws its
 * own piece of the line down to the next dot, so the offsets in the styles depend on one another.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { HubMeta } from '../text/HubHead';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';
import type { HubStepItem } from './stepsOf';

interface HubStepsProps {
  items: readonly HubStepItem[];
  /** The step to mark; -1 for none. */
  current?: number;
  /**
   * How many steps from the top are filled. With `done` 2 and `current` 2, the first three dots
   * are filled, and the current one looks no different.
   */
  done?: number;
  /**
   * A closing line under the steps. It needs at least one step, since an empty list draws nothing.
   */
  more?: string | null;
}

/**
 * `current` starts at 0, so a caller that passes nothing gets the first dot filled.
 */
export function HubSteps({ items, current = 0, done = 0, more }: HubStepsProps) {
  const { c } = useTheme();
  const { solid, tint, tintInk } = useChatColours();
  const ink = useV8Ink();
  // Stands after the hooks, which must run in the same order on each render.
  if (!items.length) return null;
  const filled = { backgroundColor: solid, borderColor: solid };
  const open = { backgroundColor: c.sheet, borderColor: ink.stepRing };
  return (
    <View>
      {items.map(({ title, sub, tag }, at) => {
        // The last step gets neither the line nor the space below, so nothing hangs under the
        // final dot.
        const goesOn = at < items.length - 1;
        return (
          <View key={`${at} ${title}`} style={[styles.step, goesOn && styles.goesOn]}>
            {goesOn ? <View style={[styles.line, { backgroundColor: ink.stepLine }]} /> : null}
            <View style={[styles.dot, at === current || at < done ? filled : open]} />
            <View style={styles.words}>
              <ScaledText style={[V8.step, { color: c.ink }]}>{title}</ScaledText>
              {tag ? (
                <View style={styles.tagged}>
                  <HubMeta text={sub} lines={1} />
                  <View style={[styles.tag, { backgroundColor: tint }]}>
                    <ScaledText numberOfLines={1} style={[V8.tag, { color: tintInk }]}>
                      {tag}
                    </ScaledText>
                  </View>
                </View>
              ) : (
                <HubMeta text={sub} />
              )}
            </View>
          </View>
        );
      })}
      {more ? (
        <ScaledText numberOfLines={1} style={[V8.more, styles.more, { color: ink.meta }]}>
          {more}
        </ScaledText>
      ) : null}
    </View>
  );
}

/**
 * The line's numbers follow the dot's. Left 5 plus half its width of 2 gives 6, the middle of a
 * dot 12 wide. Top 16 is the dot's margin of 4 plus its height, and bottom -4 crosses the next
 * dot's margin to touch it. In `more`, 22 is the dot's 12 plus the gap of 10, which lines it up
 * with the words.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  goesOn: { paddingBottom: 10 },
  dot: { width: 12, height: 12, marginTop: 4, borderRadius: 6, borderWidth: 2 },
  line: { position: 'absolute', left: 5, top: 16, bottom: -4, width: 2 },
  words: { flex: 1, minWidth: 0, gap: 1 },
  tagged: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: { paddingHorizontal: 7, paddingVertical: 1, borderRadius: 7 },
  more: { marginTop: 8, marginLeft: 22 },
});
