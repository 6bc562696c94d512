/*
 * Keeps a style's sample pictures and draws them as a strip of tiles. The hook joins two sources,
 * the saved ids still kept and the finished uploads, into one ordered list, and counts how many
 * more fit. The strip takes that hook's result as its only prop and shows finished pictures first,
 * then pending uploads, then an add tile while there is room.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { showToast } from '@/kit/dialogs/showToast';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { SampleImage } from '../pieces/SampleImage';

const MOST = 6;

/** A style's sample pictures in their order: the first is the cover. */
export function useSamples(communityId: string, saved: readonly string[]) {
  const words = useStrings().work.styleForm;
  const files = useAttachments('product_photo', communityId);
  // The saved ids are only the starting value; a later change to them has no effect unless restore
  // is called.
  const [kept, setKept] = useState(saved);
  // Kept pictures come before new ones, so an upload becomes the cover only when none is kept. The
  // Set drops an id found in both sources: 2 kept and 3 done with one shared give 4.
  const ids = [...new Set([...kept, ...files.done.map(({ assetId }) => assetId)])].slice(0, MOST);
  // Pending uploads take up places too, including failed ones waiting for a retry: 4 ids and 1
  // pending leave room for 1.
  const room = MOST - ids.length - files.pending.length;
  return {
    ids,
    uploads: files.pending,
    busy: files.busy,
    room,
    add: () => void files.pickPhotos(room, () => showToast(words.tooMany(MOST))),
    // An id can come from either source or both, so it is taken out of both; otherwise it would
    // stay in the list.
    remove(id: string) {
      setKept((all) => all.filter((each) => each !== id));
      files.remove(id);
    },
    retry: (key: string) => void files.retry(key),
    dismiss: files.dismiss,
    restore: setKept,
  };
}

/**
 * Remove labels count on from pictures to uploads: after 2 pictures, the first upload is number 3.
 */
export function SampleStrip({ samples }: { samples: ReturnType<typeof useSamples> }) {
  const { c } = useTheme();
  const words = useStrings().work.styleForm;
  const tile = [styles.tile, styles.middle, { backgroundColor: c.inset }];
  return (
    <FormRow label={words.photos} hint={samples.ids.length > 1 ? words.photosHint : undefined}>
      <View style={styles.row}>
        {samples.ids.map((id, at) => (
          <View key={id}>
            <SampleImage id={id} w={2 * SIZE} style={styles.tile} />
            <Remove label={words.removePhoto(at + 1)} onPress={() => samples.remove(id)} />
          </View>
        ))}
        {samples.uploads.map(({ key, error }, at) => (
          <View key={key}>
            {error === null ? (
              <View style={tile}>
                <ActivityIndicator size="small" color={c.meta} />
              </View>
            ) : (
              <Press
                role="button"
                aria-label={words.retryPhoto}
                onPress={() => samples.retry(key)}
                style={tile}
              >
                <KitIcon name="refresh" size={22} color={c.danger} />
              </Press>
            )}
            <Remove
              label={words.removePhoto(samples.ids.length + at + 1)}
              onPress={() => samples.dismiss(key)}
            />
          </View>
        ))}
        {samples.room > 0 ? (
          <Press role="button" aria-label={words.addPhoto} onPress={samples.add} style={tile}>
            <KitIcon name="plus" size={24} color={c.primaryStrong} />
          </Press>
        ) : null}
      </View>
    </FormRow>
  );
}

const Remove = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Press role="button" aria-label={label} hitSlop={8} onPress={onPress} style={styles.remove}>
    <KitIcon name="x" size={13} color="#FFFFFF" />
  </Press>
);

/**
 * Must stand above the stylesheet, which reads it as the module loads. The strip reads it only
 * when rendering.
 */
const SIZE = 72;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: SIZE, height: SIZE, borderRadius: 12, borderCurve: 'continuous' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: 'rgba(13,17,28,0.6)',
  },
});
