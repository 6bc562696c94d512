/*
 * Shows the files of a brief in three places: tiles for photos and for media still uploading,
 * lines for other finished files, and a strip for other uploads under way. It keeps no state; the
 * Attachments object from the caller holds the lists, and each press calls back into it. A
 * finished file is known by its assetId and goes through remove, while an upload is known by its
 * key and goes through dismiss or retry, so the two kinds of id must not be mixed.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { MediaTile } from '@/features/chat/attach/MediaTile';
import { UploadedTile } from '@/features/chat/attach/UploadedTile';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { FileLine } from '../pieces/FileLine';

/** What shows the creator what is meant: photos to look at, and other files under them. */
export function BriefFiles({ files }: { files: Attachments }) {
  const { c } = useTheme();
  const { work, chatMedia } = useStrings();
  const words = work.orderForm;
  const { done, pending, locals, remove, dismiss, retry } = files;
  // Together the two filters split the finished files by kind without overlap, so each file is
  // drawn once: an image as a tile, whatever else by its name.
  const photos = done.filter(({ kind }) => kind === 'image');
  const others = done.filter(({ kind }) => kind !== 'image');
  // A pending tile gets either its progress or its error with a way to retry, depending on whether
  // error is null. The local uri of a finished photo may be missing, and the tile then has only
  // the assetId to go by. The strip at the end is given an empty done list because finished files
  // are already drawn above it and would otherwise appear twice.
  return (
    <FormRow
      label={words.files}
      optional
      labelAction={
        <Button
          variant="mini"
          miniTone="soft"
          kitIcon="file"
          title={words.addFile}
          onPress={() => void files.pickFiles()}
        />
      }
    >
      <View style={styles.photos}>
        {photos.map(({ assetId, name = '' }) => (
          <UploadedTile
            key={assetId}
            assetId={assetId}
            uri={locals[assetId]?.uri}
            name={name}
            isVideo={false}
            onClose={() => remove(assetId)}
          />
        ))}
        {pending
          .filter(({ media }) => media)
          .map(({ key, uri, name, pct, error }) => (
            <MediaTile
              key={key}
              uri={uri}
              name={name}
              isVideo={false}
              pct={error === null ? pct : undefined}
              error={error ?? undefined}
              onRetry={error === null ? undefined : () => void retry(key)}
              onClose={() => dismiss(key)}
            />
          ))}
        <Press
          role="button"
          aria-label={words.addPhoto}
          // The piece may be made of it, as a print is: the library would make it smaller.
          onPress={() => void files.pickFiles(['image/*', 'video/*'])}
          style={[styles.add, { backgroundColor: c.inset }]}
        >
          <KitIcon name="camera" size={24} color={c.primary} />
        </Press>
      </View>
      {others.length > 0 ? (
        <View style={styles.files}>
          {others.map(({ assetId, name = '' }) => (
            <FileLine
              key={assetId}
              name={name}
              trailing={
                <Button
                  variant="mini"
                  kitIcon="x"
                  title={chatMedia.remove}
                  accessibilityLabel={chatMedia.removeFailed(name)}
                  onPress={() => remove(assetId)}
                />
              }
            />
          ))}
        </View>
      ) : null}
      <AttachmentStrip
        done={[]}
        pending={pending.filter(({ media }) => !media)}
        onRemove={remove}
        onDismiss={dismiss}
      />
    </FormRow>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  add: { width: 64, height: 64, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  files: { marginTop: 8, gap: space[3] },
});
