/*
 * Draws a look's photo and lays a dot and a label over it for each tag. The frame takes its shape
 * from the size in the post, or else from the loaded asset, and photoFrame also gives the function
 * that turns a tag's place in the photo into a place in the frame. The measured width then makes
 * pixels of those fractions. A tap on a dot highlights the piece, while a tap on its label opens
 * it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LookTag } from '@/contract/structuredPosts';
import { tap } from '@/kit/feedback';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';

import { type Look, pieceWords } from './lookOf';
import { photoFrame, type PhotoSize, type Point } from './photoFrame';

/**
 * The dot's width in pixels; half of it is taken off the position, so that the dot's middle is on
 * the point.
 */
const DOT = 14;
/** A label of two lines is centred in this height. */
const LABEL_ROOM = 48;

interface LookPhotoProps {
  look: Look;
  /** As the post tells it, so that the frame stands before the photo is known. */
  size?: PhotoSize;
  onOpen: (tag: LookTag, index: number) => void;
}

/** A look's photo with a dot and a label on every piece. */
export function LookPhoto({ look, size, onOpen }: LookPhotoProps) {
  const { c } = useTheme();
  const asset = useAsset(look.imageAssetId).data;
  // Stays 0 until the first layout, and no tags are drawn before that, since their places are
  // counted in pixels.
  const [width, setWidth] = useState(0);
  const [selected, setSelected] = useState<number | null>(null);
  // A size without a width, or with 0, is passed over for the asset's own; with neither,
  // photoFrame gets an empty object.
  const { aspect, toFrame } = photoFrame((size?.width ? size : asset) ?? {});
  return (
    <View
      style={[styles.photo, { aspectRatio: aspect, backgroundColor: c.inset }]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {asset?.status === 'ready' ? (
        <Img
          uri={asset.downloadUrl}
          w={420}
          contentFit="cover"
          recyclingKey={look.imageAssetId}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {(width ? look.tags : []).map((tag, index) => (
        <PhotoTag
          key={index}
          {...{ tag, width }}
          at={toFrame(tag)}
          height={width / aspect}
          selected={index === selected}
          onSelect={() => {
            tap();
            // A second tap on the same dot clears the selection, so at most one piece is
            // highlighted.
            setSelected(index === selected ? null : index);
          }}
          onOpen={() => onOpen(tag, index)}
        />
      ))}
    </View>
  );
}

interface PhotoTagProps {
  tag: LookTag;
  /**
   * A fraction of the frame, not of the whole photo as in the tag itself.
   */
  at: Point;
  width: number;
  height: number;
  selected: boolean;
  onSelect: () => void;
  onOpen: () => void;
}

/** Dot and label lie in the photo itself: a phone gives no touches to what sticks out of its parent. */
function PhotoTag({ tag, at, width, height, selected, onSelect, onOpen }: PhotoTagProps) {
  const { c } = useTheme();
  // The label goes to the side with more room: left of the dot in the right half, right of it in
  // the left half.
  const toLeft = at.x > 0.5;
  const room = (toLeft ? at.x : 1 - at.x) * width;
  const fill = { backgroundColor: selected ? c.primarySolid : '#FFFFFF' };
  // Lifts the selected dot and label above neighbours that overlap them.
  const zIndex = selected ? 2 : 1;
  // Measured from the edge the label is fixed to. With a width of 400 and x at 0.75, room is 300
  // and gap 116, so the label ends at 284, 16 short of the dot's middle.
  const gap = width - room + DOT + 2;
  // The top is held inside the photo: at a height of 500 and y at 0.98, 466 becomes 452, and near
  // the upper edge a negative value becomes 0.
  const beside = {
    ...(toLeft ? { right: gap } : { left: gap }),
    top: Math.min(height - LABEL_ROOM, Math.max(0, at.y * height - LABEL_ROOM / 2)),
    maxWidth: Math.max(80, room - 24),
    zIndex,
  };
  return (
    <>
      <Press
        role="button"
        accessibilityLabel={pieceWords(tag)}
        accessibilityState={{ selected }}
        hitSlop={10}
        onPress={onSelect}
        style={[styles.dot, fill, { left: at.x * width - DOT / 2, top: at.y * height - DOT / 2, zIndex }]}
      />
      <View aria-hidden style={[styles.beside, beside]}>
        <Press tabIndex={-1} onPress={onOpen} style={[styles.label, fill]}>
          <Text numberOfLines={2} style={[styles.words, { color: selected ? '#FFFFFF' : '#0D111C' }]}>
            {pieceWords(tag, ' · ')}
          </Text>
        </Press>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', maxWidth: 420, alignSelf: 'center', borderRadius: radius.md, overflow: 'hidden' },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    boxShadow: '0 0 0 5px rgba(255,255,255,0.35)',
  },
  beside: {
    position: 'absolute',
    minHeight: LABEL_ROOM,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  label: {
    paddingHorizontal: 9,
    paddingVertical: 5,
    borderRadius: 10,
    boxShadow: '0 1px 4px rgba(13,17,28,0.18)',
  },
  words: { ...typeStyle('pill'), fontSize: 12, lineHeight: 16 },
});
