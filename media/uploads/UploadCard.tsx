/*
 * Sums up all running uploads in one card with a title, a bar and a line of text. The store says
 * which uploads run, and a clock that ticks only meanwhile keeps the time left moving between two
 * reports. The line gives the minutes left when there are any, otherwise the percentage.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { minutesLeft } from './minutesLeft';
import { useUploadStore } from './useUploadStore';

const TICK_MS = 1000;

/** A slow network reports rarely: the time left is worked out anew each second. */
function useNow(ticking: boolean) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Without uploads there is no timer, so an idle card is not drawn anew each second.
    if (!ticking) return undefined;
    const timer = setInterval(() => setNow(Date.now()), TICK_MS);
    return () => clearInterval(timer);
  }, [ticking]);
  return now;
}

/** How far the running uploads are; nothing while none runs. */
export function UploadCard() {
  const { c } = useTheme();
  const texts = useStrings().states.upload;
  const running = useUploadStore((uploads) => uploads.running);
  // Called before the early return, as the order of hooks must not change when the last upload
  // ends.
  const now = useNow(running.length > 0);
  if (!running.length) return null;
  const sum = (field: 'sent' | 'total') => running.reduce((all, upload) => all + upload[field], 0);
  // Weighed by size: 1 of 4 and 1 of 1 sent make 2 of 5, so 40 percent. While no total is known
  // the share is 0 instead of a division by zero.
  const share = sum('total') ? sum('sent') / sum('total') : 0;
  // The slowest upload counts, not the sum. One without an estimate adds 0, and if all are 0 the
  // percentage is shown.
  const minutes = Math.max(0, ...running.map((upload) => minutesLeft(upload, now) ?? 0));
  const title = texts.running(running.length);
  const line = minutes ? texts.minutesLeft(minutes) : texts.percent(Math.round(share * 100));
  return (
    <Card compact>
      <View style={styles.row}>
        <KitIcon name="upload" color={c.primaryStrong} />
        <Text numberOfLines={1} style={[typeStyle('row'), styles.title, { color: c.ink }]}>
          {title}
        </Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{line}</Text>
      </View>
      <ProgressBar value={share} accessibilityLabel={title} />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
});
