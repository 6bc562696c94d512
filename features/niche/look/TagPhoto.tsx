/*
 * Shows a photo with a numbered dot for each tag and reports presses: one on the photo reaches
 * onAdd as a point of the whole photo, one on a dot reaches onSelect as its index. The tags belong
 * to the parent, so a new dot appears once changed tags are passed in. photoFrame gives the frame
 * its shape and converts both ways, which keeps a dot under the press that made it even when the
 * photo is cropped.
 */
import { useRef } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Pressable,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';

import type { MessageAttachment } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Img } from '@/kit/pictures/Img';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';

import type { LookTagDraft } from './lookDraft';
import { photoFrame, type Point } from './photoFrame';

/**
 * Halved again in the negative margins of the style, which centre a dot on its point instead of
 * hanging it from its top left corner.
 */
const DOT = 26;

interface TagPhotoProps {
  photo: MessageAttachment;
  tags: readonly LookTagDraft[];
  selected: number;
  onSelect: (index: number) => void;
  /** A point of the whole photo. */
  onAdd: (point: Point) => void;
}

/** The photo of a look while it is tagged. */
export function TagPhoto({ photo, tags, selected, onSelect, onAdd }: TagPhotoProps) {
  const { c } = useTheme();
  const words = useStrings().lookForm;
  const asset = useAsset(photo.assetId).data;
  // Measured at each press, so it needs a native view of its own; collapsable={false} keeps
  // Android from flattening it away.
  const box = useRef<ViewInstance>(null);
  // The size of the attachment wins if it has a width, then that of the loaded asset. With
  // neither, the frame takes the fallback shape and may change once the asset arrives.
  const { aspect, toPhoto, toFrame } = photoFrame((photo.width ? photo : asset) ?? {});

  // A browser's click knows only its place in the window; a key has none, and tags the middle.
  const add = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    box.current?.measureInWindow((left, top, width, height) => {
      // Shares of the box: a press at pageX 120, in a box that starts at 20 and is 400 wide, gives
      // 100 / 400 = 0.25. The 1 prevents a division by zero while the box has no size.
      const inFrame = { x: (pageX - left) / Math.max(1, width), y: (pageY - top) / Math.max(1, height) };
      onAdd(toPhoto(pageX || pageY ? inFrame : { x: 0.5, y: 0.5 }));
    });
  return (
    <View ref={box} collapsable={false} style={[styles.box, { aspectRatio: aspect }]}>
      <Pressable
        role="button"
        aria-label={words.addPiece}
        onPress={add}
        style={[styles.photo, { backgroundColor: c.inset }]}
      >
        {asset?.status === 'ready' ? (
          <Img uri={asset.downloadUrl} w={560} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <ActivityIndicator color={c.primary} />
        )}
      </Pressable>
      {tags.map((tag, index) => {
        // Percentages let the dots follow the box when its width changes.
        const { x, y } = toFrame(tag);
        const on = index === selected;
        // The dots are siblings after the photo's Pressable, not its children, so pressing one
        // selects it without adding another.
        return (
          <Press
            key={index}
            {...instantPress}
            role="button"
            accessibilityLabel={`${index + 1}. ${tag.product.trim() || words.newPiece}`}
            accessibilityState={{ selected: on }}
            hitSlop={8}
            onPress={() => onSelect(index)}
            style={[
              styles.dot,
              { left: `${x * 100}%`, top: `${y * 100}%`, backgroundColor: on ? c.primarySolid : '#FFFFFF' },
            ]}
          >
            <Text style={[typeStyle('pill'), { color: on ? '#FFFFFF' : '#0D111C' }]}>{index + 1}</Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', maxWidth: 420, alignSelf: 'center' },
  photo: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    overflow: 'hidden',
  },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    marginLeft: -DOT / 2,
    marginTop: -DOT / 2,
    borderRadius: DOT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 0 0 5px rgba(255,255,255,0.4)',
  },
});
