import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SegmentedProgress } from '@/kit/figures/SegmentedProgress';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { clock } from './takeClock';
import type { SpeakingTake } from './useSpeakingTake';

interface SpeakingRecorderProps {
  speaking: SpeakingTake;
  /** Names the last step. */
  sendTo: string;
}

/** Records a take, plays it and records it again. */
export function SpeakingRecorder({ speaking, sendTo }: SpeakingRecorderProps) {
  const { c } = useTheme();
  const {
    tasks,
    nicheB: { task },
  } = useStrings();
  const { take, rec, playing, error, send, start, stop, listen } = speaking;
  const { stepRecord, stepListen, speakHint, stopHint, stepListenMeta, reRecord } = task;
  const recorded = take !== null && !rec.recording;
  const step = send.isPending ? 3 : recorded ? 2 : 1;
  return (
    <Card style={styles.card}>
      <SegmentedProgress steps={3} current={step} label={[stepRecord, stepListen, sendTo][step - 1]} />
      <View style={styles.middle}>
        <Text style={[typeStyle('hero'), styles.digits, { color: c.ink }]}>
          {clock(recorded ? take.ms : rec.ms)}
        </Text>
        {recorded ? null : (
          <Press
            role="button"
            aria-label={rec.recording ? tasks.speak.stop : tasks.speak.record}
            onPress={() => void (rec.recording ? stop() : start())}
            style={styles.mic}
          >
            <Grad colors={c.button} radius={36} />
            {rec.recording ? <View style={styles.stop} /> : <KitIcon name="mic" size={30} color="#FFFFFF" />}
          </Press>
        )}
        <Text style={[typeStyle('meta'), styles.hint, { color: c.meta }]}>
          {recorded ? stepListenMeta : rec.recording ? stopHint : speakHint}
        </Text>
        {recorded ? (
          <View style={styles.minis}>
            <Button
              variant="mini"
              kitIcon={playing ? 'pause' : 'playfill'}
              title={playing ? tasks.speak.pause : tasks.speak.listen}
              onPress={listen}
            />
            <Button
              variant="mini"
              kitIcon="mic"
              title={reRecord}
              disabled={send.isPending}
              onPress={() => void start()}
            />
          </View>
        ) : null}
      </View>
      {error ? <Note kitIcon="alert" tone="red" text={error} /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20 },
  middle: { alignItems: 'center', gap: 14 },
  digits: { fontVariant: ['tabular-nums'] },
  mic: { width: 72, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
  stop: { width: 22, height: 22, borderRadius: 6, backgroundColor: '#FFFFFF' },
  hint: { textAlign: 'center' },
  minis: { flexDirection: 'row', gap: 10 },
});
