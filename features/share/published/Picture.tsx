/*
 * Shows a share card in a rounded frame whose size follows from the card's format and the width at
 * hand, not from the loaded image, so the layout does not jump when the picture comes. CardPicture
 * gets the address of the card and what to draw in its place: the thing's own image, if it has
 * one, under a dark gradient that keeps the white title readable.
 */
import { StyleSheet } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { CARD_PX, type ShareCardSize } from '@/media/sharing/cards/shareCardUrl';

import { CardPicture } from '../sheet/CardPicture';

interface PictureProps {
  /**
   * Null while there is no card to ask for yet.
   */
  uri: string | null;
  size: ShareCardSize;
  /** The width at hand. */
  room: number;
  label: string;
  making: string;
  /** Drawn when the card does not come. */
  fallback: { imageUrl?: string | null; title?: string };
  onLongPress?: () => void;
}

/**
 * The caps keep a card from filling a wide screen. Portrait and square leave 40 of the room free,
 * a link card may take all of it up to 340, and a story is 210 wide whatever the room.
 */
const widths: Record<ShareCardSize, (room: number) => number> = {
  portrait: (room) => Math.min(240, room - 40),
  square: (room) => Math.min(280, room - 40),
  story: () => 210,
  link: (room) => Math.min(room, 340),
};

/**
 * Scales the card's pixel size down to the chosen width and rounds the height. In a room of 290 a
 * portrait card is min(240, 250) = 240 wide; in one of 220 it is 180.
 */
export function pictureBox(size: ShareCardSize, room: number) {
  const { w, h } = CARD_PX[size];
  const width = widths[size](room);
  return { width, height: Math.round((width * h) / w) };
}

/** The share card of something new. */
export function Picture({ uri, size, room, label, making, fallback, onLongPress }: PictureProps) {
  const { c } = useTheme();
  const box = pictureBox(size, room);
  const { imageUrl, title } = fallback;
  return (
    <Press
      feel="none"
      role="img"
      aria-label={label}
      onLongPress={onLongPress}
      style={[
        styles.box,
        box,
        { backgroundColor: c.inset },
        c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft },
      ]}
    >
      <CardPicture
        uri={uri}
        width={box.width}
        making={making}
        fallback={
          <>
            {imageUrl ? <Img uri={imageUrl} w={box.width} style={StyleSheet.absoluteFill} /> : null}
            <Grad colors={['rgba(20,24,40,0.15)', 'rgba(20,24,40,0.80)']} angle={180} />
            <Text numberOfLines={3} style={[typeStyle('cardTitle'), styles.title]}>
              {title}
            </Text>
          </>
        }
      />
    </Press>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
  title: { position: 'absolute', left: 14, right: 14, bottom: 14, color: '#FFFFFF' },
});
