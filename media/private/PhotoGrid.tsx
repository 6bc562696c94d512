/*
 * Shows private photos as small tiles and opens the pressed one in a sheet. Asset ids become
 * content paths, and the same path serves as the tile's key, its picture and the value that opens
 * the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { assetContentPath, PrivatePhoto } from './PrivatePhoto';

/**
 * The dynamic import leaves the sheet's code out of this module's own imports. The second function
 * tells from the props whether there is a photo to show.
 */
const PhotoSheet = lateSheet(
  async () => (await import('./PhotoSheet')).PhotoSheet,
  ({ path }) => Boolean(path),
);

interface PhotoGridProps {
  ids: readonly string[];
  /** What the photos are called. */
  label: string;
  /** "strip" fits into a chat bubble. */
  size?: 'strip';
  /** The team looks at a member's photos: an opened one says that they are private. */
  logged?: boolean;
}

/** Private photos by their asset ids. */
export function PhotoGrid({ ids, label, size, logged }: PhotoGridProps) {
  const { privatePhoto } = useStrings().intake.answers;
  // Says both whether the sheet is open and with which photo; null closes it.
  const [openPath, setOpenPath] = useState<string | null>(null);
  // With two photos the spoken labels end in 1 and 2; a single photo has the bare label.
  return (
    <View style={styles.grid}>
      {ids.map(assetContentPath).map((path, at) => (
        <Press
          key={path}
          role="button"
          aria-label={ids.length > 1 ? `${label} ${at + 1}` : label}
          onPress={() => setOpenPath(path)}
          style={[styles.tile, size === 'strip' && styles.strip]}
        >
          <PrivatePhoto path={path} />
        </Press>
      ))}
      <PhotoSheet
        path={openPath}
        title={label}
        subtitle={logged ? privatePhoto : undefined}
        onClose={() => setOpenPath(null)}
      />
    </View>
  );
}

/**
 * `strip` comes after `tile` in the style array, so its size and radius win: 64 by 64 instead of
 * 96 by 116. Clipping still comes from `tile`.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tile: { width: 96, height: 116, borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden' },
  strip: { width: 64, height: 64, borderRadius: 10 },
});
