import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useStrings } from '@/core/locale/useStrings';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { useHeldWords } from '@/kit/layout/heldWords';
import { focusPastSheet } from '@/kit/sheet/useSheetFocusCalm';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { lateSheet } from '@/kit/sheet/lateSheet';
import { toHref } from '@/shell/toHref';
import { useSettled } from '@/core/launch/useSettled';

import { isOverLimit } from '../attach/heldFiles';
import { useDailyUpload } from '../attach/uploadLimits';
import { useAttachments } from '../attach/useAttachments';
import { useKeptMessage } from '../outgoing/useKeptMessage';
import { useTip } from '@/features/posts/writing/useTip';
import { ComposerBar } from './ComposerBar';
import type { ComposerProps } from './ComposerProps';
import { HoldTip, MicOffCard } from './lateParts';
import type { MessageOptions } from './MessageOptions';
import type { Hold } from './MicButton';
import { useComposerLook } from './useComposerLook';
import { useComposerSend } from './useComposerSend';
import { useComposerTiles } from './useComposerTiles';
import { useHoldsWords, useTypedText } from '@/features/posts/writing/useTypedText';
import { useReached } from './useReached';
import { useVoiceNote } from './useVoiceNote';

type OpenSheet = 'attach' | 'film' | 'schedule' | 'poll' | 'topic' | null;

const loadOptionParts = () => import('./optionParts');
const loadCamera = () => import('@/media/camera/FilmSheet');
const loadTray = () => import('../attach/ChatAttachTray');
const AttachSheet = lateSheet(async () => (await import('./AttachSheet')).AttachSheet);

const LONGEST_FILM_S = 60;

/** Where a message is written: its text, what goes with it, and when it goes. */
export function Composer(props: ComposerProps) {
  const { purpose = 'message', draftKey, communityId, prefill, focusNonce, attachNonce, error } = props;
  const { groupCommentsDefault = true, canSchedule = false, extras = [] } = props;
  const { c } = useTheme();
  const { common, composer } = useStrings();
  const router = useRouter();
  const field = useRef<TextInputInstance>(null);
  const [sheet, setSheet] = useState<OpenSheet>(props.scheduleOnOpen && canSchedule ? 'schedule' : null);
  const [isMoreOpen, setMoreOpen] = useState(false);
  const [hold, setHold] = useState<Hold>('free');
  const tip = useTip('hold-to-schedule');
  const look = useComposerLook(props);

  const typed = useTypedText(draftKey, props.shownIn);
  const holdsWords = useHoldsWords(typed.key);
  useHeldWords(useScreenFocused() && holdsWords);
  const files = useAttachments(purpose, communityId, typed.key);
  useKeptMessage(typed, files, props.shownIn);
  const message = useComposerSend({
    typed,
    files,
    onSubmit: props.onSubmit,
    shownIn: props.shownIn,
    home: props.home,
    onArrived: props.onArrived,
    groupCommentsDefault,
    onLate: () => setSheet('schedule'),
    onReturn: () => props.home && router.push(toHref(props.home)),
  });
  // Known by the time that a file is picked: its upload starts at once.
  useDailyUpload(sheet === 'attach');
  const { options, setOptions, canSend, waits } = message;
  const voice = useVoiceNote({
    composer: typed.key,
    shownIn: props.shownIn,
    files,
    commentsEnabled: groupCommentsDefault,
    onSubmit: props.onSubmit,
  });
  const set = (changes: Partial<MessageOptions>) => {
    setOptions({ ...options, ...changes });
    setSheet(null);
  };
  const close = () => setSheet(null);
  /** Whoever takes a file out wants to look at the message again. */
  const rethink = (takeOut: (key: string) => void) => (key: string) => {
    message.stopWaiting();
    takeOut(key);
  };
  const tiles = useComposerTiles(props, {
    files,
    onFilm: () => setSheet('film'),
    onVoice: () => void voice.start(),
    onPoll: () => setSheet('poll'),
    onTopic: () => setSheet('topic'),
    onSchedule: () => setSheet('schedule'),
  });

  const askedAt = prefill?.at;
  const fill = useEffectEvent(() => {
    const text = prefill?.text;
    const { text: old } = typed.read();
    // What somebody typed is never overwritten.
    if (text) typed.set(old.trim() ? `${old.trimEnd()} ${text}` : text);
    return focusPastSheet(field.current);
  });
  useEffect(() => (askedAt === undefined ? undefined : fill()), [askedAt]);
  useEffect(() => (focusNonce ? focusPastSheet(field.current) : undefined), [focusNonce]);
  const [seenAttach, setSeenAttach] = useState(attachNonce);
  if (attachNonce !== seenAttach) {
    setSeenAttach(attachNonce);
    setSheet('attach');
  }

  const hasOptions = Boolean(props.canSilent || props.canPoll || canSchedule);
  const needsParts = hasOptions || Boolean(props.canTopic);
  const isSettled = useSettled(needsParts);
  const parts = useLoadedPart(isSettled || (needsParts && sheet !== null), loadOptionParts);
  const hasFiles = files.done.length + files.pending.length > 0;
  // There before the first file is.
  const tray = useLoadedPart(hasFiles || sheet === 'attach', loadTray);
  const camera = useLoadedPart(sheet === 'film', loadCamera);
  const showsTip = canSchedule && canSend && tip.shown && !options.sendAt && !props.sendLabel;
  // The tile of a photo has no room for why it failed.
  const failed = files.pending.find((each) => each.media && each.error && !isOverLimit(each));
  const isReached = useReached(props.shownIn, error === common.offline);
  const note = voice.error ?? (isReached ? undefined : error) ?? failed?.error;
  return (
    <View style={styles.composer}>
      {voice.isRefused && !voice.recording ? <MicOffCard /> : null}
      {note ? (
        <Text role="alert" style={[typeStyle('meta'), styles.note, { color: c.danger }]}>
          {note}
        </Text>
      ) : null}
      {parts ? (
        <parts.OptionChips options={options} onChange={setOptions} onSchedule={() => setSheet('schedule')} />
      ) : null}
      {parts && options.poll ? (
        <parts.PollCard
          poll={options.poll}
          onEdit={() => setSheet('poll')}
          onRemove={() => set({ poll: undefined })}
        />
      ) : null}
      {tray ? (
        <tray.ChatAttachTray
          files={{
            ...files,
            remove: rethink(files.remove),
            dismiss: rethink(files.dismiss),
          }}
          hidden={(uri) => uri === voice.take?.uri}
          onAdd={() => setSheet('attach')}
        />
      ) : null}
      {waits && files.busy ? (
        <Text aria-live="polite" style={[typeStyle('meta'), styles.note, { color: c.meta }]}>
          {composer.waitsForUpload}
        </Text>
      ) : null}
      {showsTip ? <HoldTip under={look.round.size} onClose={tip.dismiss} /> : null}
      <ComposerBar
        {...{ props, look, field, typed, message, voice, hold, setHold }}
        hasFiles={hasFiles}
        onAttach={() => setSheet('attach')}
        onSchedule={canSchedule ? () => setSheet('schedule') : undefined}
        onHold={tip.dismiss}
      />

      <AttachSheet
        open={sheet === 'attach'}
        onClose={close}
        tiles={tiles}
        extras={extras}
        more={
          parts && hasOptions ? (
            <parts.MoreOptionsCard
              {...{ options, groupCommentsDefault }}
              canPin={props.canPin}
              onChange={setOptions}
              open={isMoreOpen}
              onToggle={() => setMoreOpen(!isMoreOpen)}
            />
          ) : null
        }
      />
      {camera && sheet === 'film' ? (
        <camera.FilmSheet
          title={composer.tiles.video}
          maxSeconds={LONGEST_FILM_S}
          firstLens="back"
          namedAfter="video"
          onFilm={(film) => void files.upload(film)}
          onClose={close}
        />
      ) : null}
      {parts ? (
        <>
          <parts.ScheduleSheet
            open={sheet === 'schedule'}
            onClose={close}
            value={options.sendAt ?? null}
            onPick={(sendAt) => set({ sendAt })}
            {...(options.sendAt && {
              onClear: () => set({ sendAt: undefined }),
              clearLabel: composer.planned.clear,
            })}
          />
          <parts.PollSheet
            open={sheet === 'poll'}
            onClose={close}
            poll={options.poll}
            onPoll={(poll) => set({ poll })}
          />
          <parts.TopicSheet
            open={sheet === 'topic'}
            onClose={close}
            title={options.topic?.title}
            onTopic={(title) => set({ topic: { title } })}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { gap: 8 },
  note: { paddingHorizontal: 12 },
});
