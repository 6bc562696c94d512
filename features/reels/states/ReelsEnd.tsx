/*
 * Closes a run of reels with two ways on: finding more, or watching again. The layers are drawn in
 * order, a blurred cover, a dark veil and then the words, so the text stays readable over a bright
 * picture.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Img } from '@/kit/pictures/Img';
import { EmptyPair } from '@/shell/EmptyPair';

interface ReelsEndProps {
  /**
   * Sets both the page and the picture; pass the height of the other pages, so that this one fills
   * the screen in the same way.
   */
  height: number;
  /** Whose reels these were; none for all of mine. */
  community: string | null;
  /**
   * Without a cover there is no fallback picture, just the veil.
   */
  cover?: string;
  onAgain: () => void;
  onFind: () => void;
}

/** The page after the last reel. */
export function ReelsEnd({ height, community, cover, onAgain, onFind }: ReelsEndProps) {
  const words = useStrings().shell.reels;
  return (
    <View style={[styles.page, { height }]}>
      <Img uri={cover} h={height} blurRadius={22} style={StyleSheet.absoluteFill} fallback={null} />
      <View style={styles.dim} />
      <EmptyPair
        kitIcon="check"
        title={words.endTitle}
        body={words.endBody(community)}
        first={words.findMore}
        onFirst={onFind}
        second={words.watchAgain}
        onSecond={onAgain}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingHorizontal: 16, overflow: 'hidden' },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
});
