import type { RefObject } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { CardFace, PicturesComing } from './CardFace';
import { DESIGN, type ShareCardFace } from './cardFormats';

/** What the picture of a card is taken from. */
export interface CardShot {
  frame: RefObject<ViewInstance | null>;
  /** Pictures on the card that have not come yet. */
  coming: Set<string>;
}

/** The card at the size of its picture, where nobody sees it. */
export function OffstageCard({
  face,
  k,
  shot: { frame, coming },
}: {
  face: ShareCardFace;
  k: number;
  shot: CardShot;
}) {
  const { width, height } = DESIGN[face.format];
  return (
    <View style={styles.holder} aria-hidden importantForAccessibility="no-hide-descendants">
      <View ref={frame} collapsable={false} style={{ width: width * k, height: height * k }}>
        <PicturesComing value={coming}>
          <CardFace face={face} k={k} />
        </PicturesComing>
      </View>
    </View>
  );
}

/** The card as it will look, made smaller or larger as a whole. */
export function ScaledCard({ face, scale }: { face: ShareCardFace; scale: number }) {
  const { width, height } = DESIGN[face.format];
  const move = [
    { translateX: (width * scale - width) / 2 },
    { translateY: (height * scale - height) / 2 },
    { scale },
  ];
  return (
    <View style={{ width: width * scale, height: height * scale }}>
      <View style={[styles.frame, { width, height, transform: move }]}>
        <CardFace face={face} k={1} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 1,
    height: 1,
    overflow: 'hidden',
    opacity: 0,
    pointerEvents: 'none',
  },
  frame: { borderRadius: 22, borderCurve: 'continuous', overflow: 'hidden' },
});
