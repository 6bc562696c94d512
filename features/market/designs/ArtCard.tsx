/*
 * Draws a card with an icon on a gradient where a picture would be, and its title and price below.
 * The item names the gradient and the icon, and its texts are printed as they come, so prices must
 * be formatted beforehand. ArtCards is the wrapping row around such cards, and its layout and that
 * of the card rely on each other.
 */
import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { useRaised } from '@/kit/chat/useRaised';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

export interface ArtCardItem {
  key?: string;
  paValue: TileTone;
  iValue: KitIconName;
  h: string;
  price: string;
}

interface ArtCardProps {
  it: ArtCardItem;
  /** The former price. */
  was?: string;
  /** Narrower than this, the card goes on in the next line. */
  minWidth?: number;
  onPress?: (event: GestureResponderEvent) => void;
}

/** A product without a photo, as one of the cards that share a line. */
export function ArtCard({ it, was, minWidth, onPress }: ArtCardProps) {
  const { c } = useTheme();
  const frame = [styles.card, useRaised(16), { minWidth }];
  const face = (
    <>
      <View style={styles.art}>
        <Grad colors={ART_GRADIENTS[it.paValue]} style={StyleSheet.absoluteFill} />
        <KitIcon name={it.iValue} size={30} color={c.primaryInk} />
      </View>
      <View style={styles.words}>
        <Text weight="bold" numberOfLines={2} style={styles.title}>
          {it.h}
        </Text>
        <Text weight="extrabold">
          {it.price}
          {was ? ' ' : null}
          {was ? (
            <Text variant="m" weight="medium" style={styles.was}>
              {was}
            </Text>
          ) : null}
        </Text>
      </View>
    </>
  );
  // Without a handler the card is a plain view, so that it is not announced as a button. Both ways
  // share the frame and look the same.
  if (!onPress) return <View style={frame}>{face}</View>;
  return (
    <Press feel="wide" role="button" onPress={onPress} style={frame}>
      {face}
    </Press>
  );
}

export const ArtCards = ({ children }: { children: ReactNode }) => (
  <View style={styles.cards}>{children}</View>
);

/**
 * Cards grow from nothing to share a line evenly, and minWidth decides how many fit. In a row 350
 * wide with a minWidth of 150, two need 310 with their gap and get 170 each; a third would need
 * 470 and wraps.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 10 },
  card: { flex: 1, overflow: 'hidden' },
  art: { height: 92, alignItems: 'center', justifyContent: 'center' },
  words: { gap: 4, padding: 11, paddingTop: 9 },
  title: { fontSize: typeStyle('chip').fontSize, lineHeight: typeStyle('chip').lineHeight },
  was: { textDecorationLine: 'line-through' },
});
