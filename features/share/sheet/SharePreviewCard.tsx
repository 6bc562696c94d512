/*
 * Draws an item the way a link unfolds in other apps, with its picture above two single lines of
 * text. Preview uses it for the link size when the card's picture fails to load.
 */
import { StyleSheet, View } from 'react-native';

import type { SharedItem } from '@/contract/join';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface SharePreviewCardProps {
  item: SharedItem;
  /**
   * The whole card's height: the words take what they need and the picture fills the rest.
   */
  height: number;
  /** Without a shadow of its own. */
  flat?: boolean;
}

/** A link as other apps unfold it: a picture over a title and where it leads. */
export function SharePreviewCard({ item, height, flat = false }: SharePreviewCardProps) {
  const { c } = useTheme();
  // Both the flat flag and a theme whose soft shadow is 'none' give false here, which a style list
  // passes over. Preview sets flat because its box has a shadow already.
  const shadow = !flat && c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft };
  return (
    <View style={[styles.card, { height, backgroundColor: c.sheet }, shadow]}>
      <Img uri={publicAssetUrl(item.imageKey)} w={408} style={styles.picture} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('type'), { color: c.ink }]}>
          {item.title}
        </Text>
        <Text numberOfLines={1} style={[typeStyle('caption'), { color: c.meta }]}>
          {`${item.cardKindLabel} · ${item.community.name}`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 14, overflow: 'hidden' },
  picture: { flex: 1, width: '100%' },
  words: { paddingHorizontal: 12, paddingVertical: 8, gap: 1 },
});
