import { ScrollView, StyleSheet, View } from 'react-native';

import type { MessageAttachment } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { hasSidewaysBar, sidewaysBar } from '@/kit/layout/sidewaysBar';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { FileChip } from './FileChip';
import { isOverLimit } from './heldFiles';
import { MediaTile, tileSide } from './MediaTile';
import { UploadedTile } from './UploadedTile';
import { UploadLimitNote } from './UploadLimitNote';
import type { Attachments } from './useAttachments';

const isMedia = ({ kind }: MessageAttachment) => kind === 'image' || kind === 'video';

interface ChatAttachTrayProps {
  files: Attachments;
  /** Files that are shown elsewhere. */
  hidden?: (uri: string) => boolean;
  /** Bigger pictures, for a form's page. */
  large?: boolean;
  onAdd: () => void;
}

/** What goes out with the next message, above the field. */
export function ChatAttachTray({ files, hidden = () => false, large = false, onAdd }: ChatAttachTrayProps) {
  const { c } = useTheme();
  const { feed } = useStrings();
  const { locals, remove, dismiss, retry } = files;
  const done = files.done.filter(({ assetId }) => !hidden(locals[assetId]?.uri ?? ''));
  const pending = files.pending.filter(({ uri }) => !hidden(uri));
  if (!done.length && !pending.length) return null;

  const waiting = pending.filter((upload) => !isOverLimit(upload));
  const tiles = [
    ...done.filter(isMedia).map((file) => {
      const { assetId, kind, name = '', durationSeconds } = file;
      const uri = locals[assetId]?.uri;
      const isVideo = kind === 'video';
      return (
        <UploadedTile
          key={assetId}
          {...{ assetId, uri, name, isVideo, durationSeconds, large }}
          onClose={() => remove(assetId)}
        />
      );
    }),
    ...waiting
      .filter(({ media }) => media)
      .map(({ key, uri, name, pct, error }) => (
        <MediaTile
          key={key}
          {...{ uri, name, large, isVideo: /\.(mp4|mov|webm|3gp|mkv)$/i.test(name) }}
          {...(error === null ? { pct } : { error, onRetry: () => void retry(key) })}
          onClose={() => dismiss(key)}
        />
      )),
  ];
  return (
    <View style={styles.tray}>
      {pending.filter(isOverLimit).map((upload) => (
        <UploadLimitNote key={upload.key} upload={upload} onDismiss={dismiss} />
      ))}
      {done
        .filter((file) => !isMedia(file))
        .map(({ assetId, kind, name = '', durationSeconds }) => (
          <FileChip
            key={assetId}
            {...{ kind, name, durationSeconds, size: locals[assetId]?.size }}
            onClose={() => remove(assetId)}
          />
        ))}
      {waiting
        .filter(({ media }) => !media)
        .map(({ key, name, pct, error }) => (
          <FileChip
            key={key}
            {...{ kind: 'file', name, pct, error }}
            onRetry={() => void retry(key)}
            onClose={() => dismiss(key)}
          />
        ))}
      {tiles.length ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={hasSidewaysBar}
          keyboardShouldPersistTaps="handled"
          style={[styles.scroll, sidewaysBar]}
        >
          <View style={styles.tiles}>
            {tiles}
            <Press
              role="button"
              aria-label={feed.attach}
              onPress={onAdd}
              style={[
                styles.add,
                { width: tileSide(large), backgroundColor: c.sheet, borderColor: c.hairline },
              ]}
            >
              <KitIcon name="plus" size={22} color={c.ink2} />
            </Press>
          </View>
        </ScrollView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  tray: { gap: 8 },
  scroll: { marginHorizontal: -2 },
  tiles: { flexDirection: 'row', gap: 10, paddingTop: 6, paddingRight: 6, paddingHorizontal: 2 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
    borderWidth: 1,
  },
});
