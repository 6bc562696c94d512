/*
 * Draws the answer to a photo question as a tally, a grid of tiles and a button for more.
 * usePhotoTiles owns the tiles and their uploads: it takes the asset ids of the answer and reports
 * new ids through onChange and unfinished work through onBusy. The block draws that state and
 * hands presses back as add and remove.
 */
import { StyleSheet, View } from 'react-native';

import type { IntakeField, IntakeValue } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { assetContentPath, PrivatePhoto } from '@/media/private/PrivatePhoto';

import { photoIds } from '../answers';
import { PHOTOS_MAX } from '../questions';
import { isUploading, type PhotoTile, usePhotoTiles } from './usePhotoTiles';

interface PhotosBlockProps {
  field: IntakeField;
  label: string;
  value: IntakeValue | undefined;
  /**
   * Gets the whole list of ids after a change, not just the added one.
   */
  onChange: (assetIds: string[]) => void;
  onBusy: (busy: boolean) => void;
  missing: boolean;
}

/** Private photos as the answer to one question. */
export function PhotosBlock({ field, label, value, onChange, onBusy, missing }: PhotosBlockProps) {
  const { c } = useTheme();
  const { intake, kitRowsB } = useStrings();
  const texts = intake.answer;
  // photoIds makes an empty list of a missing answer. The button for more is drawn only while free
  // is above 0, so a full answer offers no way to add.
  const { tiles, held, free, add, remove } = usePhotoTiles(photoIds(value), onChange, onBusy);
  // A failed photo is still a tile, so the two problems exclude each other. The "needed" text goes
  // as soon as there is a tile, even one still uploading, while the tally stays red for as long as
  // the caller marks the question as missing.
  const problem = tiles.some(({ failed }) => failed)
    ? texts.photoFailed
    : missing && tiles.length === 0
      ? texts.needed
      : null;
  return (
    <View>
      <Text style={[styles.tally, { color: missing ? c.danger : c.meta }]}>
        {kitRowsB.photosTally(label, held, PHOTOS_MAX)}
      </Text>
      <Card style={styles.card}>
        {field.hint ? <Text style={[styles.small, { color: c.meta }]}>{field.hint}</Text> : null}
        <View style={styles.grid}>
          {tiles.map((tile) => (
            <Tile key={tile.key} tile={tile} onRemove={() => remove(tile)} />
          ))}
          {free > 0 ? (
            <Press
              role="button"
              aria-label={tiles.length > 0 ? texts.addMorePhotos : texts.addPhotos}
              onPress={add}
              style={[styles.tile, styles.centred, { backgroundColor: c.primarySoft }]}
            >
              <KitIcon name="camera" color={c.primaryStrong} />
              <Text weight="semibold" style={[styles.small, { color: c.primaryStrong }]}>
                {kitRowsB.photosAdd}
              </Text>
            </Press>
          ) : null}
        </View>
        {problem ? (
          <Text aria-live="polite" style={[styles.small, { color: c.danger }]}>
            {problem}
          </Text>
        ) : null}
      </Card>
    </View>
  );
}

/**
 * A tile with a uri shows that picture. One without is loaded as a private photo by its key, so
 * the key must then be the asset id.
 */
function Tile({ tile, onRemove }: { tile: PhotoTile; onRemove: () => void }) {
  const texts = useStrings().intake.answer;
  // Only a picture with a uri fades after a failure; PrivatePhoto is not given this style.
  const picture = [StyleSheet.absoluteFill, tile.failed && styles.failed];
  // The remove button comes last, so it lies above the dark layer and a photo can be taken out
  // while it is still uploading.
  return (
    <View style={styles.tile}>
      {tile.uri ? <Img uri={tile.uri} style={picture} /> : <PrivatePhoto path={assetContentPath(tile.key)} />}
      {isUploading(tile) ? (
        <View style={[StyleSheet.absoluteFill, styles.centred, styles.dark]}>
          <Text style={[styles.small, styles.white]}>{texts.uploadingShort}</Text>
        </View>
      ) : null}
      <Press role="button" aria-label={texts.removePhoto} onPress={onRemove} style={styles.remove}>
        <View style={[styles.disc, styles.centred, styles.dark]}>
          <KitIcon name="x" size={14} color="#FFFFFF" />
        </View>
      </Press>
    </View>
  );
}

/**
 * The area for removing is 44 by 44, although the disc in it is only 24 wide; the padding keeps
 * the disc 5 away from the tile's corner. The tile hides its overflow, so the picture and the dark
 * layer follow the round corners.
 */
const styles = StyleSheet.create({
  tally: { ...typeStyle('label'), marginTop: 4, marginBottom: 8, marginHorizontal: 12 },
  card: { gap: 12 },
  small: typeStyle('metaTight'),
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: 84, height: 100, borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  dark: { backgroundColor: 'rgba(13,17,28,0.6)' },
  white: { color: '#FFFFFF' },
  failed: { opacity: 0.45 },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    padding: 5,
    alignItems: 'flex-end',
  },
  disc: { width: 24, height: 24, borderRadius: 12 },
});
