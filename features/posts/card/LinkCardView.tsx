/*
 * Draws a link preview as one pressable card that opens the page in the browser. The picture is
 * optional, and without it the words stand alone. The ground changes with inCard, so that the
 * preview stands out from what lies around it.
 */
import { StyleSheet, View } from 'react-native';

import { openInBrowser } from '@/device/links/openInBrowser';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { LinkPreview } from '@/features/cards/links/postLink';

interface LinkCardViewProps {
  card: LinkPreview;
  /** It stands inside another card. */
  inCard?: boolean;
}

/** A web page with its picture and title. */
export function LinkCardView({ card, inCard = true }: LinkCardViewProps) {
  const { c } = useTheme();
  // An empty title falls back to the site as well, which then stands on both lines and is the
  // spoken label.
  const title = card.title || card.site;
  return (
    <Press
      feel="wide"
      role="link"
      accessibilityLabel={title}
      onPress={() => void openInBrowser(card.url)}
      style={[styles.card, { backgroundColor: inCard ? c.inset : c.sheet }]}
    >
      {card.imageUrl ? <Img uri={card.imageUrl} w={600} style={styles.picture} fallback={null} /> : null}
      <View style={styles.words}>
        <ScaledText numberOfLines={2} style={[typeStyle('itemStrong'), { color: c.ink }]}>
          {title}
        </ScaledText>
        <ScaledText numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
          {card.site}
        </ScaledText>
      </View>
    </Press>
  );
}

/**
 * The fixed ratio sets the picture's height from the width alone: 300 wide gives about 157.
 * Clipping rounds its upper corners with the card's.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1.91 },
  words: { paddingHorizontal: 12, paddingVertical: 10, gap: 2 },
});
