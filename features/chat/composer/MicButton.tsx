import { useRef } from 'react';
import { ActivityIndicator, type GestureResponderEvent, Platform, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { light } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useSecondTap } from '@/kit/press/useSecondTap';

import { iconSizeOn, RoundButton } from './RoundButton';
import { SEND_OFF } from './SendPop';
import type { RoundLook } from './useComposerLook';
import type { VoiceNote } from './useVoiceNote';

const HOLD_MS = 250;
/** So far to the left, letting go deletes the recording. */
const DROP_AT = 90;

/** How a recording is held: not at all, by a finger, or by one that is about to delete it. */
export type Hold = 'free' | 'held' | 'dropping';

interface MicButtonProps {
  look: RoundLook;
  voice: VoiceNote;
  hold: Hold;
  onHold: (hold: Hold) => void;
}

/** A tap records until the next one; a hold records until the finger lets go, and sends. */
export function MicButton({ look, voice, hold, onHold }: MicButtonProps) {
  const { micLabel, sendVoice } = useStrings().chatMedia;
  // It comes up where "Send" was: the second tap of a thumb must not record.
  const isSecondTap = useSecondTap('mic');
  const from = useRef(0);
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    if (hold === 'free') return;
    const next = from.current - nativeEvent.pageX > DROP_AT ? 'dropping' : 'held';
    if (next !== hold) onHold(next);
  };
  const letGo = () => {
    if (hold === 'free') return;
    onHold('free');
    // Before the microphone is on, the press only started it.
    if (voice.recording) void (hold === 'dropping' ? voice.cancel() : voice.stopAndSend());
  };
  const isOn = hold !== 'free' && voice.recording;
  return (
    <View
      onTouchMove={follow}
      style={[
        still,
        isOn && { transform: [{ scale: 1.35 }] },
        voice.isRefused && !voice.recording && { opacity: SEND_OFF },
      ]}
    >
      <RoundButton
        look={look}
        label={voice.recording ? sendVoice : micLabel}
        pressRetentionOffset={{ left: 400, right: 80, top: 300, bottom: 100 }}
        delayLongPress={HOLD_MS}
        // A hold without a finger would never let go.
        accessibilityActions={[]}
        onPressIn={({ nativeEvent }) => {
          from.current = nativeEvent.pageX;
        }}
        onPress={() => void (isSecondTap() || voice.start())}
        onLongPress={() => {
          light();
          onHold('held');
          void voice.start();
        }}
        onPressOut={letGo}
      >
        {voice.isComing ? (
          <ActivityIndicator color={look.ink} />
        ) : (
          <KitIcon name="mic" size={iconSizeOn(look.size)} color={look.ink} />
        )}
      </RoundButton>
    </View>
  );
}

/** A browser must not take the finger's way for scrolling. */
const still = Platform.OS === 'web' ? ({ touchAction: 'none' } as ViewStyle) : null;
