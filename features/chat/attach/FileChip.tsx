import { StyleSheet, View } from 'react-native';

import type { MessageAttachment } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { lengthText } from '@/media/show/lengthText';
import { formatBytes } from '@/media/uploads/formatBytes';

import { attachInk } from './attachInks';

interface FileChipProps {
  kind: MessageAttachment['kind'];
  name: string;
  size?: number | null;
  durationSeconds?: number;
  pct?: number;
  error?: string | null;
  onRetry?: () => void;
  onClose: () => void;
}

/** A document or a voice note that goes out with the next message. */
export function FileChip(props: FileChipProps) {
  const { kind, name, size, durationSeconds, pct, error, onRetry, onClose } = props;
  const { c, mode } = useTheme();
  const { chatMedia, feed, forms } = useStrings();
  const isVoice = kind === 'audio';
  const meta = error
    ? `${error} · ${forms.photos.retry}`
    : pct === undefined
      ? [durationSeconds && lengthText(durationSeconds), size && formatBytes(size)]
          .filter(Boolean)
          .join(' · ')
      : feed.uploading(pct);
  return (
    <View style={[styles.chip, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <Press
        role={error ? 'button' : undefined}
        feel={error ? 'control' : 'none'}
        disabled={!error}
        onPress={error ? onRetry : undefined}
        style={styles.body}
      >
        <KitIcon
          name={error ? 'alert' : isVoice ? 'mic' : 'file'}
          size={22}
          color={error ? c.danger : attachInk(isVoice ? 'voice' : 'file', mode)}
        />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('body'), styles.name, { color: c.ink }]}>
            {isVoice ? chatMedia.voiceNote : name}
          </Text>
          {meta ? (
            <Text numberOfLines={2} style={[typeStyle('caption'), { color: error ? c.danger : c.meta }]}>
              {meta}
            </Text>
          ) : null}
        </View>
      </Press>
      <Press
        role="button"
        aria-label={chatMedia.removeFailed(name)}
        hitSlop={11}
        onPress={onClose}
        style={[styles.close, { backgroundColor: c.inset }]}
      >
        <KitIcon name="x" size="xs" color={c.ink2} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '85%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  body: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flexShrink: 1, minWidth: 0 },
  name: { fontFamily: font.rn.semibold },
  close: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
});
