/*
 * Draws one tile of a photo wall: the picture when the photo has an asset, the pick and held tags
 * over it, then the caption and a line with alias and likes. The tile keeps no state of its own; a
 * press hands the whole photo back to the parent through onOpen. The picture's url is looked up
 * separately, so the muted background shows until there is one.
 */
import { StyleSheet, View } from 'react-native';

import type { WallPhoto } from '@/contract/photoWall';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { useReadyAsset } from '@/media/assets/useReadyAsset';

interface WallTileProps {
  photo: WallPhoto;
  pickLabel: string;
  onOpen: (photo: WallPhoto) => void;
}

/** A photo on the members' wall. */
export function WallTile({ photo, pickLabel, onOpen }: WallTileProps) {
  const { c } = useTheme();
  const { growth, postLines } = useStrings();
  const { assetId, caption, alias, reactionCount, approved, pick } = photo;
  // A null or empty caption makes the alias the spoken label and drops the caption line. A photo
  // that is picked but not yet approved carries both tags and is dimmed as well.
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={caption || alias}
      onPress={() => onOpen(photo)}
      style={[styles.tile, { backgroundColor: c.surface }, !approved && styles.held]}
    >
      <View style={[styles.photo, { backgroundColor: c.surfaceMuted }]}>
        {assetId ? <Picture assetId={assetId} /> : null}
        {pick || !approved ? (
          <View style={styles.tags}>
            {pick ? <Tag tone="gold" label={pickLabel} /> : null}
            {approved ? null : <Tag tone="line" label={postLines.held} />}
          </View>
        ) : null}
      </View>
      <View style={styles.words}>
        {caption ? (
          <Text weight="semibold" numberOfLines={1}>
            {caption}
          </Text>
        ) : null}
        <Text variant="caption" tone="muted" numberOfLines={1}>
          {`${alias} · ${growth.post.likes(reactionCount)}`}
        </Text>
      </View>
    </Press>
  );
}

/** The whole tile is one button, so the picture is none of its own. */
function Picture({ assetId }: { assetId: string }) {
  // Hooks can't be called behind a condition, so this lookup lives in a component that the tile
  // mounts only when assetId is set.
  const { url } = useReadyAsset(assetId);
  return url ? <Img uri={url} w={320} recyclingKey={assetId} style={StyleSheet.absoluteFill} /> : null;
}

const styles = StyleSheet.create({
  tile: { width: '48.5%', borderRadius: 20, overflow: 'hidden' },
  held: { opacity: 0.7 },
  photo: { height: 150 },
  tags: { position: 'absolute', top: 8, left: 8, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  words: { paddingHorizontal: 12, paddingVertical: 10, gap: 2 },
});
