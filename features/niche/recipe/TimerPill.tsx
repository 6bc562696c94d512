/*
 * Shows a step's timer as a pill that is also its button. The state comes from the useStepTimer
 * result passed in: `left` is null when idle, positive while running and 0 when time is up. An
 * idle pill shows the full time, a running one what is left, and a finished one a bell and a
 * message.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { tap } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { clock } from './stepTimes';
import type { StepTimer } from './useStepTimer';

export function TimerPill({ timer, total }: { timer: StepTimer; total: number }) {
  const { c } = useTheme();
  const words = useStrings().lightKinds.recipe;
  const { left, running } = timer;
  // Compared with 0 exactly, because null means that no timer is set and must not look finished.
  const isUp = left === 0;
  const ink = isUp ? c.gold.ink : '#FFFFFF';
  return (
    <Press
      role="button"
      aria-label={isUp ? words.timeUp : running ? words.stopTimer : words.startTimer(clock(total))}
      hitSlop={6}
      {...instantPress}
      onPress={() => {
        tap();
        // One press starts an idle timer. In the other two states it clears the timer, so a
        // finished pill first goes back to its full time and needs a second press to run again.
        if (left === null) timer.start(total);
        else timer.stop();
      }}
      style={[styles.pill, isUp && { backgroundColor: c.gold.tint }]}
    >
      {isUp ? null : <Grad colors={c.button} angle={180} radius={17} />}
      <View>
        <KitIcon name={isUp ? 'bell' : 'clock'} size={15} color={ink} />
      </View>
      <Text style={[styles.time, { color: ink }]}>{isUp ? words.timeUp : clock(left ?? total)}</Text>
    </Press>
  );
}

/**
 * The radius is half the minimum height, which rounds the ends; the gradient behind uses the same
 * 17 to fit the shape.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
  },
  time: { ...typeStyle('chip'), fontVariant: ['tabular-nums'] },
});
