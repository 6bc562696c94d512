/*
 * Draws a zodiac sign as a line drawing in the colour, size and stroke that are asked for. The
 * shapes lie in a table by sign; `svgDocument` joins a shape with its colour and stroke, and
 * SvgDrawing shows the result. SignRow uses the default size, while SignCard asks for a large one
 * with a thinner stroke.
 */
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { Sign } from '@/contract/nichePosts';
import { svgDocument } from '@/kit/icons/svgDocument';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';

/**
 * The record type demands a drawing for each sign, so a new sign without one fails the type check.
 * The shapes name no colour or stroke width of their own, and all share one coordinate range, so
 * any of them can stand in for another at the same size.
 */
const ZODIAC_ICONS: Record<Sign, string> = {
  aries:
    '<path d="M12 20.5C12 11 10.5 4 6.7 4a3.7 3.7 0 0 0-2.2 6.7M12 20.5C12 11 13.5 4 17.3 4a3.7 3.7 0 0 1 2.2 6.7"/>',
  taurus: '<circle cx="12" cy="15" r="5.5"/><path d="M4 4c3.5 0 2.5 5.5 8 5.5S16.5 4 20 4"/>',
  gemini: '<path d="M4 3.5c5 2.5 11 2.5 16 0M4 20.5c5-2.5 11-2.5 16 0M8.5 5.2v13.6M15.5 5.2v13.6"/>',
  cancer:
    '<circle cx="6" cy="10" r="3"/><circle cx="18" cy="14" r="3"/><path d="M4.5 7.4C9 4.3 16 4.3 21 7.5M19.5 16.6C15 19.7 8 19.7 3 16.5"/>',
  leo: '<circle cx="6.5" cy="14.5" r="3"/><path d="M9.4 13.7C8.8 11.5 8 10 8 7.8a4.4 4.4 0 0 1 8.8 0c0 3.7-2.6 6.7-2.6 10 0 3.2 3.8 3.7 5.8 1.2"/>',
  virgo:
    '<path d="M2.5 4.5C4 5 4.5 6 4.5 7.5v9M4.5 7a2.5 2.5 0 0 1 5 0v9.5M9.5 7a2.5 2.5 0 0 1 5 0v7c0 3.5 2 6 5 7M14.5 11.5c2-3.5 6.5-3 6.5 1 0 4-4 7-9 7.5"/>',
  libra: '<path d="M3 19.5h18M3 15h6v-1.5a5 5 0 1 1 6 0V15h6"/>',
  scorpio:
    '<path d="M2.5 4.5C4 5 4.5 6 4.5 7.5v10M4.5 7a2.5 2.5 0 0 1 5 0v10.5M9.5 7a2.5 2.5 0 0 1 5 0v8a3 3 0 0 0 3 3h4M19 15.5l2.5 2.5-2.5 2.5"/>',
  sagittarius: '<path d="M4 20 20 4M12.5 4H20v7.5M6.5 11l6.5 6.5"/>',
  capricorn:
    '<path d="M3 4.5c2.5 0 4 5 4 10 0-5.5 1.5-10 4-10 3.5 0 1 14 6.5 14a3.3 3.3 0 1 0-3.2-4c-.8 3.5-1.8 6-4.8 6"/>',
  aquarius: '<path d="m3 10 4.5-4L9 10l4.5-4 1.5 4 4.5-4 1.5 4M3 18l4.5-4L9 18l4.5-4 1.5 4 4.5-4 1.5 4"/>',
  pisces: '<path d="M5 3.5c5 4.5 5 12.5 0 17M19 3.5c-5 4.5-5 12.5 0 17M4.5 12h15"/>',
};

interface ZodiacIconProps {
  sign: Sign;
  size?: number;
  color: string;
  stroke?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * `memo` compares the props by identity: a `style` object made anew on each render would defeat
 * it, so pass one from a style sheet. Touches go through the icon to whatever lies below, such as
 * the cell in SignRow. `style` is applied last and can override the size of the box.
 */
export const ZodiacIcon = memo(function ZodiacIcon(props: ZodiacIconProps) {
  const { sign, size = 22, color, stroke = 1.9, style } = props;
  return (
    <View style={[{ width: size, height: size, pointerEvents: 'none' }, style]}>
      <SvgDrawing document={svgDocument(ZODIAC_ICONS[sign], color, stroke)} width={size} height={size} />
    </View>
  );
});
