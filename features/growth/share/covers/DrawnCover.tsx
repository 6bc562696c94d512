/*
 * Draws covers from a gradient, two rings and an icon, so a community can have one without a
 * photo. The same face serves twice: filling a small card in the grid, and at a fixed size
 * off-screen, where the caller's ref lets it be captured as a picture. The table of styles drives
 * both, and its keys are the names by which a style is chosen.
 */
import type { RefObject } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { ART_GRADIENTS } from '@/kit/theme/tileTones';

/**
 * The two colours run through the gradient; the icon is drawn in white on top of them, so they
 * must be dark enough for it to show.
 */
interface CoverStyle {
  key: 'saffron' | 'night' | 'diya';
  colours: readonly [string, string];
  icon: KitIconName;
}

/** Covers that need no photo. */
export const COVER_STYLES: readonly CoverStyle[] = [
  { key: 'saffron', colours: ART_GRADIENTS.orange, icon: 'sun' },
  { key: 'night', colours: ART_GRADIENTS.violet, icon: 'moon' },
  { key: 'diya', colours: ART_GRADIENTS.gold, icon: 'sparkle' },
];
export type CoverStyleKey = CoverStyle['key'];

/** A cover over the whole of its parent; `bare` leaves its middle free. */
export const CoverFace = ({ style: { colours, icon }, bare }: { style: CoverStyle; bare?: boolean }) => (
  <View style={styles.face}>
    <Grad colors={colours} />
    <View style={[styles.ring, styles.left]} />
    <View style={[styles.ring, styles.right]} />
    {bare ? null : <KitIcon name={icon} size={44} stroke={1.6} color="#FFFFFF" />}
  </View>
);

/**
 * The caller owns the ref and reads it when it takes the picture, so this view has to be mounted
 * by then.
 */
interface OffstageCoverProps {
  style: CoverStyle;
  frame: RefObject<ViewInstance | null>;
}

/** The cover at its full size, far beside the screen. */
export const OffstageCover = ({ style, frame }: OffstageCoverProps) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.offstage}>
    <View ref={frame} collapsable={false} style={styles.frame}>
      <CoverFace style={style} />
    </View>
  </View>
);

/**
 * A ring is a square of 120 with a radius of 60, pushed past a corner and cut off by the face. The
 * off-screen cover is moved aside, not hidden, so it is still laid out and drawn; its 300 by 100
 * sets the shape of the picture.
 */
const styles = StyleSheet.create({
  face: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: {
    position: 'absolute',
    width: 120,
    height: 120,
    borderRadius: 60,
    borderWidth: 16,
    borderColor: 'rgba(255,255,255,0.13)',
  },
  left: { left: -44, bottom: -64 },
  right: { right: -38, top: -66 },
  offstage: { position: 'absolute', left: -10000, top: 0 },
  frame: { width: 300, height: 100, overflow: 'hidden' },
});
