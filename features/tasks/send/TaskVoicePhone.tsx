import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useBatch } from '@/features/batches/batchReads';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useWideKind } from '@/kit/layout/windowKind';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { takesWork } from '@/core/format/taskRules';
import { usePageWords } from './pieces';
import { SpeakingPrompt } from './SpeakingPrompt';
import { SpeakingRecorder } from './SpeakingRecorder';
import { clock } from './takeClock';
import { TaskFrame } from './TaskFrame';
import type { SendPageProps } from './TaskSendPhone';
import { type SpeakingTake, useSpeakingTake } from './useSpeakingTake';

/** A task that is answered by speaking: record, listen, send. */
export function TaskVoicePhone({ onSent, ...page }: SendPageProps) {
  const { communityId, task } = page;
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const isPhone = useWideKind() === 'phone';
  const { creatorFirst, name } = usePageWords(communityId);
  const batch = useBatch(communityId, task.batchId ?? '', task.batchId !== null).data;
  const speaking = useSpeakingTake(communityId, task, onSent);
  const { take, rec, pct, error, send, start, stop } = speaking;
  const frame = { ...page, title: words.voiceTask, subtitle: words.sub(batch?.name ?? tasks.title, name) };
  if (!takesWork(task)) return <TaskFrame {...frame} />;
  const sendTo = words.sendTo(creatorFirst);
  const sendButton = (
    <Button
      send
      kitIcon="send"
      title={pct === null ? sendTo : tasks.uploading(pct)}
      loading={send.isPending}
      disabled={!take}
      onPress={() => send.mutate()}
    />
  );
  if (!isPhone)
    return (
      <TaskFrame {...frame} title={task.title} head={<SpeakingPrompt task={task} />} bar={sendButton}>
        <SpeakingRecorder speaking={speaking} sendTo={sendTo} />
      </TaskFrame>
    );
  const bar =
    take && !rec.recording ? (
      <ButtonRow>
        <Button
          variant="secondary"
          kitIcon="mic"
          title={words.reRecord}
          disabled={send.isPending}
          onPress={() => void start()}
        />
        {sendButton}
      </ButtonRow>
    ) : (
      <Button
        kitIcon="mic"
        title={rec.recording ? tasks.speak.stop : tasks.speak.record}
        onPress={() => void (rec.recording ? stop() : start())}
      />
    );
  return (
    <TaskFrame {...frame} bar={bar}>
      <Steps speaking={speaking} sendTo={sendTo} />
      {error ? <Note kitIcon="alert" tone="red" text={error} /> : null}
    </TaskFrame>
  );
}

function Steps({ speaking, sendTo }: { speaking: SpeakingTake; sendTo: string }) {
  const { c } = useTheme();
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const { take, rec, playing, listen } = speaking;
  const recorded = take !== null && !rec.recording;
  return (
    <Card style={styles.card}>
      <StepLine
        flushEnd
        steps={[
          {
            title: words.stepRecord,
            meta: recorded ? words.recordedFor(clock(take.ms)) : null,
            state: recorded ? 'done' : 'now',
          },
          { title: words.stepListen, meta: words.stepListenMeta, state: recorded ? 'now' : 'next' },
          { title: sendTo, meta: words.stepSendMeta, state: 'next' },
        ]}
      />
      {rec.recording || recorded ? (
        <View style={[styles.player, { backgroundColor: c.inset }]}>
          <Press
            role="button"
            aria-label={playing ? tasks.speak.pause : tasks.speak.listen}
            disabled={rec.recording}
            onPress={listen}
            style={[styles.play, rec.recording && styles.off]}
          >
            <Grad colors={c.button} radius={22} />
            <KitIcon name={playing ? 'pause' : 'playfill'} size={20} color="#FFFFFF" />
          </Press>
          <Wave />
          <Text style={[typeStyle('row'), styles.digits, { color: c.ink }]}>
            {clock(recorded ? take.ms : rec.ms)}
          </Text>
        </View>
      ) : null}
    </Card>
  );
}

const BARS = Array.from({ length: 34 }, (_, at) => 6 + Math.round(18 * Math.abs(Math.sin(at * 1.7 + 0.6))));

function Wave() {
  const { c } = useTheme();
  return (
    <View aria-hidden style={styles.wave}>
      {BARS.map((height, at) => (
        <View key={at} style={[styles.bar, { height, backgroundColor: c.primary }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  player: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderRadius: 16 },
  play: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.5 },
  wave: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 2, overflow: 'hidden' },
  bar: { flex: 1, maxWidth: 4, borderRadius: 2 },
  digits: { fontVariant: ['tabular-nums'] },
});
