/*
 * Lays photos side by side in equal shares of one row, each tagged with the word for its slot.
 * Pressing a tile stores its upload id; the sheet then takes its address and title from the photo
 * with that id.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SlotPhoto } from '@/contract/asset';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { PhotoSheet } from './PhotoSheet';
import { PrivatePhoto } from './PrivatePhoto';

/**
 * A photo may come without an address: its tile still holds its place and shows its tag, but
 * cannot be pressed.
 */
interface PrivatePhotosProps {
  photos: readonly SlotPhoto[];
  height?: number;
  /** Under the title of an opened photo. */
  caption?: string;
}

/** A row of private photos, each of which opens large. */
export function PrivatePhotos({ photos, height = 110, caption }: PrivatePhotosProps) {
  const { c } = useTheme();
  const { programs } = useStrings();
  const [openId, setOpenId] = useState<string | null>(null);
  // Looked up anew on each render, so the sheet follows the current list. If the opened photo
  // leaves the list, nothing is found and the sheet closes.
  const open = photos.find(({ uploadId }) => uploadId === openId);
  // Typed as partial because a slot may have no word in the strings, which forces the fallback
  // below.
  const slotWords: Partial<Record<string, string>> = programs.photoSlots;
  // A slot without a word is shown by its raw name, and no slot gives an empty text. For the
  // spoken label that empty text falls through to the general `openPhoto` wording.
  const wordOf = (slot?: string | null) => (slot ? (slotWords[slot] ?? slot) : '');
  return (
    <View style={styles.row}>
      {photos.map(({ uploadId, url, slot }) => (
        <Press
          key={uploadId}
          role="button"
          aria-label={wordOf(slot) || programs.openPhoto}
          disabled={!url}
          onPress={() => setOpenId(uploadId)}
          style={[styles.tile, { height, backgroundColor: c.track }]}
        >
          {url ? <PrivatePhoto path={url} /> : null}
          {slot ? (
            <Text numberOfLines={1} weight="semibold" style={styles.tag}>
              {wordOf(slot)}
            </Text>
          ) : null}
        </Press>
      ))}
      <PhotoSheet
        path={open?.url}
        title={wordOf(open?.slot)}
        subtitle={caption}
        onClose={() => setOpenId(null)}
      />
    </View>
  );
}

/**
 * The tile clips its picture to the round corners and puts the tag at the bottom left. The tag's
 * dark, partly clear ground keeps white letters readable on bright photos.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  tag: {
    ...typeStyle('metaTight'),
    margin: 6,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 10,
    color: '#FFFFFF',
    backgroundColor: 'rgba(13,17,28,0.6)',
  },
});
