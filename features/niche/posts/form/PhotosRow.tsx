/*
 * Shows the attachments of a post under a heading with an add button. Finished images become
 * square thumbnails, each with a dot to remove it, and everything else goes to the
 * AttachmentStrip. The files belong to the caller, who also decides through onAdd what may be
 * picked.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { CloseDot } from '@/features/chat/attach/CloseDot';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { AssetImage } from '@/media/show/AssetImage';

const SQUARE = { aspect: 1, radius: 14 };

export function PhotosRow({ files, onAdd }: { files: Attachments; onAdd: () => void }) {
  const { compose, growth } = useStrings();
  const { done, pending, remove, dismiss } = files;
  // Images are taken out here and left out of the strip's done list below, so that none is shown
  // twice. Pending files go to the strip whatever their kind.
  const photos = done.filter(({ kind }) => kind === 'image');
  // Thumbnails are keyed and removed by assetId, as places shift when one goes; the place only
  // numbers the label, from 1.
  return (
    <View style={styles.row}>
      <FormRow
        label={growth.post.photosHeading}
        value={done.length ? compose.photosCount(done.length) : compose.photosNone}
        trailing={
          <Button variant="mini" full={false} kitIcon="camera" title={compose.addPhotos} onPress={onAdd} />
        }
      />
      {photos.length ? (
        <View style={styles.thumbs}>
          {photos.map(({ assetId }, at) => (
            <View key={assetId} style={styles.thumb}>
              <AssetImage assetId={assetId} shape={SQUARE} />
              <CloseDot label={compose.removePhoto(at + 1)} onPress={() => remove(assetId)} />
            </View>
          ))}
        </View>
      ) : null}
      <AttachmentStrip
        done={done.filter(({ kind }) => kind !== 'image')}
        pending={pending}
        onRemove={remove}
        onDismiss={dismiss}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12 },
  thumbs: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  thumb: { width: 96, height: 96 },
});
