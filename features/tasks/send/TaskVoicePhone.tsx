import { StyleSheet, View } from 'react-native';

import type { Task } from '@/contract/tasks';
import { countdown } from '@/core/format/countdown';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { usePageWords } from './pieces';
import { clock } from './takeClock';
import { TaskFrame } from './TaskFrame';
import { isWaiting, type SendPageProps } from './TaskSendPhone';
import { useSpeakingTake } from './useSpeakingTake';

/** A task that is answered by speaking: record, listen, send. */
export function TaskVoicePhone({ onSent, ...page }: SendPageProps) {
  const { communityId, task } = page;
  const { c } = useTheme();
  const { tasks, nicheB } = useStrings();
  const words = nicheB.task;
  const { creatorFirst } = usePageWords(communityId);
  const { take, rec, voice, pct, problem, send, start, stop } = useSpeakingTake(communityId, task, onSent);
  const frame = { ...page, title: words.voiceTask, head: <SpeakingPrompt task={task} /> };
  if (isWaiting(task)) return <TaskFrame {...frame} />;
  const recorded = take !== null && !rec.recording;
  const bar = recorded ? (
    <ButtonRow>
      <Button
        variant="secondary"
        kitIcon="mic"
        title={words.reRecord}
        disabled={send.isPending}
        onPress={() => void start()}
      />
      <Button
        send
        kitIcon="send"
        title={pct === null ? words.sendTo(creatorFirst) : tasks.uploading(pct)}
        loading={send.isPending}
        onPress={() => send.mutate()}
      />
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
            { title: words.sendTo(creatorFirst), meta: words.stepSendMeta, state: 'next' },
          ]}
        />
        {rec.recording || recorded ? (
          <View style={[styles.player, { backgroundColor: c.inset }]}>
            <Press
              role="button"
              aria-label={voice.isPlaying ? tasks.speak.pause : tasks.speak.listen}
              disabled={rec.recording}
              onPress={voice.toggle}
              style={[styles.play, rec.recording && styles.off]}
            >
              <Grad colors={c.button} radius={22} />
              <KitIcon name={voice.isPlaying ? 'pause' : 'playfill'} size={20} color="#FFFFFF" />
            </Press>
            <Wave />
            <Text style={[typeStyle('row'), styles.digits, { color: c.ink }]}>
              {clock(recorded ? take.ms : rec.ms)}
            </Text>
          </View>
        ) : null}
      </Card>
      {problem ? <Note kitIcon="alert" tone="red" text={problem} /> : null}
    </TaskFrame>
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

/** What to speak about, and the words to use. */
function SpeakingPrompt({ task }: { task: Task }) {
  const { c } = useTheme();
  const { speak } = useStrings().tasks;
  const now = useNow();
  const { dueAt, instructions, title, words } = task;
  return (
    <View style={styles.prompt}>
      <Grad colors={c.gradient} radius={20} />
      <View style={styles.kicker}>
        <View style={styles.dot} />
        <Text style={[typeStyle('chip'), styles.white, styles.fill]}>{speak.kicker}</Text>
        {dueAt && Date.parse(dueAt) > now ? (
          <Text style={[typeStyle('chip'), styles.white, styles.digits]}>{countdown(dueAt, now)}</Text>
        ) : null}
      </View>
      <Text role="heading" style={[typeStyle('title'), styles.white]}>
        {instructions || title}
      </Text>
      {words.length > 0 ? (
        <View style={styles.words}>
          {words.map((word) => (
            <Text key={word} style={[typeStyle('chip'), styles.white, styles.word]}>
              {word}
            </Text>
          ))}
        </View>
      ) : null}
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
  prompt: { marginTop: 12, padding: 18, gap: 12, borderRadius: 20, overflow: 'hidden' },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: '#FFFFFF' },
  white: { color: '#FFFFFF' },
  fill: { flex: 1 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  word: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
