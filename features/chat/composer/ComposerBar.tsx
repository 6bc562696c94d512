import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View, type ViewInstance } from 'react-native';

import { useAhead } from '@/core/launch/useAhead';
import { useStrings } from '@/core/locale/useStrings';
import { focusIfFree } from '@/device/window/focusIfFree';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useSecondTap } from '@/kit/press/useSecondTap';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { CHAT } from '@/kit/theme/chatLook';

import { ComposerField } from '@/features/posts/writing/ComposerField';
import type { ComposerProps } from './ComposerProps';
import { keepFocus } from '@/features/posts/writing/keepFocus';
import { loadRareParts, VoiceRow } from './lateParts';
import { type Hold, MicButton } from './MicButton';
import { iconSizeOn, RoundButton } from './RoundButton';
import { SendButton, SendPill } from './SendButton';
import { SendPop } from './SendPop';
import type { useComposerLook } from './useComposerLook';
import type { useComposerSend } from './useComposerSend';
import type { TypedText } from '@/features/posts/writing/useTypedText';
import type { VoiceNote } from './useVoiceNote';

interface ComposerBarProps {
  props: ComposerProps;
  look: ReturnType<typeof useComposerLook>;
  field: RefObject<TextInputInstance | null>;
  typed: TypedText;
  message: ReturnType<typeof useComposerSend>;
  voice: VoiceNote;
  hold: Hold;
  setHold: (hold: Hold) => void;
  hasFiles: boolean;
  onAttach: () => void;
  onSchedule?: () => void;
  onHold: () => void;
}

/** The row of a composer: plus, field, and one round button for what comes next. */
export function ComposerBar(bar: ComposerBarProps) {
  const { props, look, field, typed, message, voice, hold, onAttach } = bar;
  const { purpose = 'message', header, fieldEnd, pillWithPlus, canAttach = true } = props;
  const { composer } = useStrings();
  const { isChat, plus, fieldFill, fieldShadow, fieldEdge } = look;
  useAhead(loadRareParts);
  const stage = voice.take ? 'take' : voice.recording ? 'stop' : 'mic';
  const isVoice = stage !== 'mic';
  // Each button of a voice note goes with its press: the next one gets the keys.
  const endBox = useRef<ViewInstance>(null);
  const before = useRef(stage);
  useEffect(() => {
    if (before.current !== stage) focusIfFree(endBox.current);
    before.current = stage;
  }, [stage]);
  const height = isChat ? CHAT.size.composer : 44;

  const plusButton = canAttach && (
    <Press
      role="button"
      aria-label={purpose !== 'message' ? composer.direct.attachLabel : composer.attach}
      feel="round"
      hitSlop={tapSlop(44, plus.size)}
      onPress={onAttach}
      style={[
        styles.plus,
        { width: plus.size, height: plus.size, borderRadius: plus.size / 2, backgroundColor: plus.fill },
      ]}
    >
      <KitIcon name="plus" size={isChat ? 24 : 18} color={plus.ink} />
    </Press>
  );
  const words = isVoice ? (
    <VoiceRow voice={voice} hold={hold} height={height} />
  ) : (
    <View style={styles.field}>
      <ComposerField
        ref={field}
        typed={typed}
        placeholder={props.placeholder ?? composer.field}
        label={composer.field}
        height={height}
        onSend={() => void message.send()}
        onType={props.onType}
        onFocus={props.onFocus}
      />
    </View>
  );
  const end = (
    <View ref={endBox} {...keepFocus}>
      <EndButton {...bar} />
    </View>
  );

  if (header)
    return (
      <View style={[styles.box, { backgroundColor: fieldFill }]}>
        <View style={styles.row}>{words}</View>
        <View style={styles.row}>
          {isVoice ? null : plusButton}
          {header}
          <View style={styles.gap} />
          {end}
        </View>
      </View>
    );
  const isPlusInside = !isChat || pillWithPlus;
  return (
    <View style={[styles.bar, { gap: CHAT.size.composerGap }]}>
      {isPlusInside || isVoice || !canAttach ? null : <View {...keepFocus}>{plusButton}</View>}
      <View
        style={[
          styles.pill,
          {
            minHeight: height,
            borderRadius: height / 2,
            paddingHorizontal: CHAT.size.composerPadX,
            backgroundColor: fieldFill,
            boxShadow: fieldShadow,
          },
          fieldEdge,
          isPlusInside && !isVoice && styles.withPlus,
        ]}
      >
        {isPlusInside && !isVoice ? plusButton : null}
        {words}
        {isVoice ? null : fieldEnd}
      </View>
      {end}
    </View>
  );
}

/** Send, record, stop, or send the recording: always the one thing that comes next. */
function EndButton(bar: ComposerBarProps) {
  const { props, look, typed, message, voice, hold, setHold, hasFiles, onSchedule, onHold } = bar;
  const { purpose = 'message', sendLabel, canVoice = false } = props;
  const { composer, chatMedia } = useStrings();
  const { round } = look;
  const { options, setOptions, canSend, send } = message;
  const isSending = props.sending || message.isSending || message.waits;
  const icon = iconSizeOn(round.size);
  // "Stop" comes up under the thumb that began, and "Send" under the one that stopped.
  const isSecondTap = useSecondTap(voice.take ? 'take' : voice.recording ? 'stop' : 'mic');

  if (voice.take)
    return (
      <SendPop key="take" on arrive>
        <SendButton
          look={round}
          label={chatMedia.sendVoice}
          canSend={!voice.isSending}
          sending={voice.isSending}
          isPlanned={false}
          onHold={onHold}
          onSend={() => void (isSecondTap() || voice.send())}
        />
      </SendPop>
    );
  if (voice.recording && hold === 'free')
    return (
      <SendPop key="stop" on arrive>
        <RoundButton
          look={round}
          label={chatMedia.stopRecording}
          onPress={() => void (isSecondTap() || voice.stop())}
        >
          <View
            style={[styles.stop, { width: icon * 0.7, height: icon * 0.7, backgroundColor: round.ink }]}
          />
        </RoundButton>
      </SendPop>
    );
  const hasMore = hasFiles || options.poll || options.topic || isSending;
  if (canVoice && typed.isBlank && !hasMore)
    return (
      <SendPop key="mic" on arrive>
        <MicButton look={round} voice={voice} hold={hold} onHold={setHold} />
      </SendPop>
    );
  return (
    <SendPop key="send" on={canSend || Boolean(isSending)} arrive={canVoice}>
      {sendLabel ? (
        <SendPill
          title={sendLabel}
          height={CHAT.size.composer}
          canSend={canSend}
          sending={Boolean(isSending)}
          onSend={() => void send()}
        />
      ) : (
        <SendButton
          look={round}
          label={purpose !== 'message' ? composer.direct.sendLabel : composer.post}
          canSend={canSend}
          sending={Boolean(isSending)}
          onSchedule={onSchedule}
          onHold={onHold}
          isPlanned={Boolean(options.sendAt)}
          onSend={() => void send()}
          onSendNow={() => {
            setOptions({ ...options, sendAt: undefined });
            void send();
          }}
        />
      )}
    </SendPop>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end' },
  plus: { alignItems: 'center', justifyContent: 'center' },
  pill: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'flex-end', borderCurve: 'continuous' },
  withPlus: { paddingLeft: 6, gap: 10, alignItems: 'center' },
  field: { flex: 1, minWidth: 0 },
  box: { padding: 10, gap: 8, borderRadius: 24, borderCurve: 'continuous' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  gap: { flex: 1 },
  stop: { borderRadius: 4 },
});
