import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { lengthText } from '@/media/show/lengthText';

import type { Hold } from './MicButton';
import { TakePlayer } from './TakePlayer';
import type { VoiceNote } from './useVoiceNote';
import { Wave } from './Wave';

/** In the place of the field: a recording as it grows, or one that waits to be sent. */
export function VoiceRow({ voice, hold, height }: { voice: VoiceNote; hold: Hold; height: number }) {
  const { c } = useTheme();
  const words = useStrings().chatMedia;
  const { take, ms, isSending, cancel, drop } = voice;
  const isHeld = hold !== 'free';
  return (
    <View style={[styles.row, { minHeight: height }]}>
      {isHeld ? null : (
        <Press
          role="button"
          aria-label={words.dropRecording}
          hitSlop={10}
          disabled={isSending}
          onPress={() => (take ? drop() : void cancel())}
        >
          <KitIcon name="trash" size={20} color={isSending ? c.ink3 : c.danger} />
        </Press>
      )}
      {take ? (
        <TakePlayer uri={take.uri} />
      ) : (
        <View style={[styles.dot, { backgroundColor: c.danger, opacity: ms % 1000 < 500 ? 1 : 0.35 }]} />
      )}
      <View style={styles.middle}>
        {isHeld ? (
          <Text
            numberOfLines={1}
            style={[typeStyle('meta'), { color: hold === 'dropping' ? c.danger : c.meta }]}
          >
            {hold === 'dropping' ? words.letGoToDrop : words.slideToDrop}
          </Text>
        ) : (
          // While it grows, the picture moves with each second.
          <Wave seed={take ? take.ms % 11 : Math.floor(ms / 500)} color={take ? c.primary : c.ink3} />
        )}
      </View>
      <Text role="timer" style={[typeStyle('chip'), styles.time, { color: c.ink2 }]}>
        {lengthText((take?.ms ?? ms) / 1000)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  middle: { flex: 1, minWidth: 0, overflow: 'hidden' },
  time: { fontVariant: ['tabular-nums'] },
});
