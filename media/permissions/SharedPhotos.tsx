/*
 * Draws the photos that the person shares as a grid of buttons, and below it a row for sharing
 * more. A pressed photo goes to the caller through `onPhoto`, and the caller decides about
 * closing; only the way to the settings closes the sheet from here, through the permission store.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { RecentPhoto } from '@/device/pictures/recentPhotos';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { pickMorePhotos } from './askPermission';
import { usePermissionStore } from './permissionStore';

interface SharedPhotosProps {
  photos: readonly RecentPhoto[];
  onPhoto: (photo: RecentPhoto) => void;
}

/**
 * A photo without an address keeps its tile, as a plain coloured square that can still be pressed.
 * Spoken labels count from 1, so the first photo is number 1.
 */
export function SharedPhotos({ photos, onPhoto }: SharedPhotosProps) {
  const { c } = useTheme();
  const texts = useStrings().states.perm.photos;
  const pickMore = () => {
    // Removing the sheet also drops the list it has read. The next time it opens it reads again,
    // and so finds photos that were shared in the meantime.
    usePermissionStore.setState({ photos: null });
    pickMorePhotos();
  };
  return (
    <View style={styles.parts}>
      <View style={styles.grid}>
        {photos.map((photo, at) => (
          <Press
            key={photo.id}
            role="button"
            aria-label={texts.photoLabel(at + 1)}
            onPress={() => onPhoto(photo)}
            style={[styles.tile, { backgroundColor: c.inset }]}
          >
            {photo.uri ? <Img uri={photo.uri} w={120} h={120} style={StyleSheet.absoluteFill} /> : null}
          </Press>
        ))}
      </View>
      <Card kind="list">
        <Row
          wrap
          title={texts.someShared}
          meta={texts.someSharedMeta}
          right={<Button title={texts.pickMore} variant="mini" full={false} onPress={pickMore} />}
        />
      </Card>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{texts.offNote}</Text>
    </View>
  );
}

/**
 * Three tiles take 96% of the row and their two gaps 12 points, so three fit side by side from a
 * width of 300.
 */
const styles = StyleSheet.create({
  parts: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tile: { width: '32%', aspectRatio: 1, borderRadius: 12, overflow: 'hidden' },
});
