/*
 * Fits the share card into a small box and shows it there, by its picture or by a card drawn on
 * the device. previewBox takes the size from the window and the room at hand; CardPicture then
 * loads the address and changes to the drawn card if that fails.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { SharedItem } from '@/contract/join';
import { ModeOverride } from '@/kit/theme/themeScopes';
import { useTheme } from '@/kit/theme/useTheme';
import { usePictureLook } from '@/media/sharing/cards/pictureLook';
import { CARD_PX, type ShareCardSize } from '@/media/sharing/cards/shareCardUrl';

import type { ShareRequest } from '../openShare';
import { CardPicture } from './CardPicture';
import { DrawnCard } from './DrawnCard';
import { SharePreviewCard } from './SharePreviewCard';

interface PreviewProps {
  req: ShareRequest;
  size: ShareCardSize;
  /**
   * Null while the address is not yet to be loaded; the box then shows the making words.
   */
  uri: string | null;
  item?: SharedItem;
  /** Read out in place of the picture. */
  label: string;
  making: string;
  /** The width at hand. */
  room: number;
  onShown?: () => void;
}

/** What the rest of the sheet needs of the window. */
const REST = 640;
/**
 * With REST at 640, windows up to 736 high get this least height and those from 880 on get MOST.
 */
const LEAST = 96;
const MOST = 240;

/**
 * A window of 844 gives a row of 204. A link card is also bound by room: if it were twice as wide
 * as high, a room of 170 would make it 170 by 85. The row stays at 204, so the layout beside it
 * does not jump when the size changes.
 */
export function previewBox(size: ShareCardSize, windowHeight: number, room: number) {
  const { w, h } = CARD_PX[size];
  const height = Math.min(MOST, Math.max(LEAST, Math.round(windowHeight - REST)));
  if (size !== 'link') return { row: height, width: Math.round((height * w) / h), height };
  const width = Math.min(room, 408, Math.round((height * w) / h));
  return { row: height, width, height: Math.round((width * h) / w) };
}

/** The share card as people will see it, small. */
export function Preview({ req, size, uri, item, label, making, room, onShown }: PreviewProps) {
  const { c } = useTheme();
  const look = usePictureLook((picture) => picture.look);
  const { row, width, height } = previewBox(size, useWindowDimensions().height, room);
  // Only a link card with a read item can be drawn as an unfolded link; other cases use DrawnCard
  // in the chosen look. A story keeps the large letters even in a low box.
  const drawn =
    size === 'link' && item ? (
      <SharePreviewCard item={item} height={height} flat />
    ) : (
      <ModeOverride.Provider value={look}>
        <DrawnCard req={req} item={item} compact={size !== 'story' && height < 200} />
      </ModeOverride.Provider>
    );
  const shadow = c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft };
  // The extra 14 leaves 7 above and below the tallest box.
  return (
    <View role="img" aria-label={label} style={[styles.row, { height: row + 14 }]}>
      <View style={[styles.box, shadow, { width, height, backgroundColor: c.sheet }]}>
        <CardPicture uri={uri} width={width} making={making} fallback={drawn} onShown={onShown} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 12, borderCurve: 'continuous', overflow: 'hidden' },
});
