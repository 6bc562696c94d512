/*
 * Draws one stored picture in a pressable frame that keeps its shape while the picture loads.
 * useReadyAsset turns the id into an asset and an address; until the address is there the frame
 * cannot be pressed and shows the asset's state, or just its background while the asset is unknown
 * too. A picture that ownPictureOf knows for the id is preferred to the stored one, which takes
 * over when the own one fails to load. With onDoubleTap, presses pass through useDoubleTap, which
 * is given both opening and liking.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { within } from '@/kit/layout/within';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { useReadyAsset } from '../assets/useReadyAsset';
import { useDoubleTap } from '../doubleTap/useDoubleTap';
import { useLike } from '../doubleTap/useLike';
import { openImage } from '../viewer/openImage';
import { ownPictureOf } from '../uploads/ownPictures';
import { AssetState } from './AssetState';
import { useSteadyRatio } from './useSteadyRatio';

interface AssetImageProps {
  assetId: string;
  /** The picture's own size, as far as the caller knows it. */
  width?: number | null;
  height?: number | null;
  recyclingKey?: string;
  onOpen?: () => void;
  /** Answers true when it gave a heart, which then shows over the picture. */
  onDoubleTap?: () => unknown;
  onLongPress?: () => void;
  shape?: { aspect: number; radius: number };
  /** "contain" shows all of a picture whose frame has another shape. */
  contentFit?: 'cover' | 'contain';
}

/** A stored picture. A press shows it large. */
export function AssetImage({
  assetId,
  width,
  height,
  recyclingKey = assetId,
  onOpen,
  onDoubleTap,
  onLongPress,
  shape,
  contentFit = 'cover',
}: AssetImageProps) {
  const { c } = useTheme();
  const { kind } = useStrings().gammaChat;
  const { asset, url } = useReadyAsset(assetId);
  const own = ownPictureOf(assetId);
  // The own address that failed, not a plain flag: a recycled frame with another own picture still
  // tries that one.
  const [gone, setGone] = useState<string>();
  // Held between 0.5 and 2, so a picture of 3000 by 1000, ratio 3, gets a frame of ratio 2. Not
  // used when the caller gives a shape.
  const ratio = within(useSteadyRatio(assetId, { width, height }, asset, 4 / 3), 0.5, 2);
  const w = Math.min(useWindowDimensions().width, 560);
  // url may still be missing here, but the frame is disabled until it is there.
  const open = onOpen ?? (() => openImage([url]));
  const { like, heart } = useLike(onDoubleTap);
  const tap = useDoubleTap(open, like);
  const look = shape
    ? { aspectRatio: shape.aspect, borderRadius: shape.radius, backgroundColor: c.hairline }
    : [styles.framed, { aspectRatio: ratio, backgroundColor: c.surfaceMuted, borderColor: c.line }];
  return (
    <Press
      feel="wide"
      accessibilityRole="imagebutton"
      aria-label={kind.photo}
      disabled={!url}
      onPress={onDoubleTap ? tap : open}
      onLongPress={onLongPress}
      style={[styles.frame, look]}
    >
      {url ? (
        <Img
          uri={own && own !== gone ? own : url}
          onError={() => setGone(own)}
          w={w}
          contentFit={contentFit}
          recyclingKey={recyclingKey}
          style={[StyleSheet.absoluteFill, shape && styles.clear]}
        />
      ) : null}
      {asset && !url ? <AssetState asset={asset} color={c.inkMuted} /> : null}
      {heart}
    </Press>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  framed: { borderRadius: 14, borderWidth: 1 },
  clear: { backgroundColor: 'transparent' },
});
