/*
 * Draws a look as a small tile, with its photo above its title and a line on pieces and price, and
 * opens the look when pressed. The tall form has a higher photo and a quieter line; the low one
 * keeps a fixed height for the title. Until the asset is ready, an icon fills the photo's place.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';

import { lookHref } from './lookHref';
import type { LookPost } from './useLookPosts';

function useLookLine() {
  const words = useStrings().nicheA.looks;
  // Null means that there is no price to tell, so the line gives just the number of pieces. A
  // price of 0 would still be written out.
  return ({ pieces, fromPaise }: LookPost) =>
    fromPaise === null ? words.pieces(pieces) : words.line(pieces, rupees(fromPaise));
}

interface LookTileProps {
  communityId: string;
  post: LookPost;
  tall?: boolean;
}

export function LookTile({ communityId, post, tall = false }: LookTileProps) {
  const { c } = useTheme();
  const asset = useAsset(post.imageAssetId).data;
  // Used twice, as the visible line and in the spoken label, so both tell the same.
  const line = useLookLine()(post);
  return (
    <Press
      feel="wide"
      role="button"
      accessibilityLabel={`${post.title}, ${line}`}
      onPress={() => router.push(lookHref(communityId, post))}
      style={[styles.tile, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}
    >
      <View style={[styles.photo, { height: tall ? 150 : 92, backgroundColor: c.inset }]}>
        {asset?.status === 'ready' ? (
          <Img
            uri={asset.downloadUrl}
            w={180}
            contentFit="cover"
            recyclingKey={post.imageAssetId}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <KitIcon name="image" size="l" color={c.ink3} />
        )}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.title, !tall && styles.twoLines]}>
          {post.title}
        </Text>
        <Text numberOfLines={1} style={tall ? [styles.quiet, { color: c.meta }] : styles.line}>
          {line}
        </Text>
      </View>
    </Press>
  );
}

/**
 * A low tile's title takes 38 in height even with one line, so the lines below stay level in tiles
 * side by side. The minWidth of 0 lets a tile shrink below the width of its words.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, minWidth: 0, borderRadius: 16, overflow: 'hidden' },
  photo: { alignItems: 'center', justifyContent: 'center' },
  words: { padding: 12, gap: 4 },
  title: { ...typeStyle('chip'), fontFamily: font.rn.bold },
  twoLines: { height: 38 },
  line: { ...typeStyle('body'), fontFamily: font.rn.extrabold },
  quiet: { ...typeStyle('meta'), fontFamily: font.rn.medium },
});
