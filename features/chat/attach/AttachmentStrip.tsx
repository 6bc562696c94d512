import { StyleSheet, View } from 'react-native';

import type { MessageAttachment } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { isOverLimit, type PendingUpload } from './heldFiles';
import { UploadLimitNote } from './UploadLimitNote';

const ICONS = { image: 'image', video: 'film', audio: 'mic', file: 'paperclip' } as const satisfies Record<
  MessageAttachment['kind'],
  IconName
>;

interface AttachmentStripProps {
  done: readonly MessageAttachment[];
  pending: readonly PendingUpload[];
  onRemove: (assetId: string) => void;
  onDismiss?: (key: string) => void;
}

/** The files of a form: those that are there, on their way, or did not get through. */
export function AttachmentStrip({ done, pending, onRemove, onDismiss }: AttachmentStripProps) {
  const { c } = useTheme();
  const { feed, chatMedia } = useStrings();
  if (!done.length && !pending.length) return null;
  const chip = [styles.chip, { borderColor: c.hairline, backgroundColor: c.sheet }];
  const notes = pending.filter(isOverLimit);
  return (
    <View style={styles.row}>
      {done.map(({ assetId, kind, name = '' }) => (
        <Press
          key={assetId}
          role="button"
          aria-label={chatMedia.removeFailed(name)}
          onPress={() => onRemove(assetId)}
          style={chip}
        >
          <Icon name={ICONS[kind]} size={16} color="muted" />
          <Text numberOfLines={1} style={[typeStyle('pill'), styles.name, { color: c.ink }]}>
            {name}
          </Text>
          <Icon name="x" size={14} color="muted" />
        </Press>
      ))}
      {notes.map((upload) => (
        <UploadLimitNote key={upload.key} upload={upload} onDismiss={onDismiss} />
      ))}
      {pending
        .filter((upload) => !isOverLimit(upload))
        .map(({ key, name, pct, error }) =>
          error === null ? (
            <View key={key} style={chip}>
              <Icon name="upload-cloud" size={16} color="muted" />
              <Text style={[typeStyle('pill'), { color: c.ink2 }]}>{feed.uploading(pct)}</Text>
            </View>
          ) : (
            <View key={key} role="alert" aria-live="assertive" style={[chip, { borderColor: c.danger }]}>
              <Icon name="alert-circle" size={16} color="danger" />
              <Text numberOfLines={2} style={[typeStyle('pill'), styles.name, { color: c.danger }]}>
                {`${name}: ${error}`}
              </Text>
              {onDismiss ? (
                <Press
                  role="button"
                  aria-label={chatMedia.removeFailed(name)}
                  hitSlop={12}
                  onPress={() => onDismiss(key)}
                >
                  <Icon name="x" size={14} color="danger" />
                </Press>
              ) : null}
            </View>
          ),
        )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    maxWidth: 220,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  name: { flexShrink: 1 },
});
