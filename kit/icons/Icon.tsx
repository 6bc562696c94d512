/*
 * Draws an icon by name from one of two sources. A glyph from glyphFor wins; without one,
 * useFeather supplies a path, or nothing until its set has loaded. The outer box has its full size
 * from the first render, so a late path does not shift the layout.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/useTheme';
import { glyphFor, type IconName } from './glyphNames';
import { SvgDrawing } from './SvgDrawing';
import { glyphXml, svgDocument } from './svgDocument';
import { useFeather } from './useFeather';

const namedColours = {
  ink: 'ink',
  muted: 'ink2',
  primary: 'primary',
  inverse: 'primaryInk',
  danger: 'danger',
  success: 'success',
} as const;

interface IconProps {
  name: IconName;
  size?: number;
  /** A named colour of the palette ("ink", "muted" …) or a colour value. */
  color?: string;
  /** Fills the duotone areas fully. */
  solid?: boolean;
  /** The opacity of the duotone areas. */
  fill?: number;
  stroke?: number;
  style?: StyleProp<ViewStyle>;
}

export function Icon({
  name,
  size = 22,
  color = 'ink',
  solid = false,
  fill = 0.16,
  stroke = 1.7,
  style,
}: IconProps) {
  const { c } = useTheme();
  // An own-key check, so a word such as "constructor" is not taken for a palette name. "muted"
  // gives c.ink2, while "#123456" passes through unchanged.
  const ink = Object.hasOwn(namedColours, color)
    ? c[namedColours[color as keyof typeof namedColours]]
    : color;
  const glyph = glyphFor(name);
  // The hook has to run on every render; null tells it that no path is needed, so a known glyph
  // does not start the load.
  const path = useFeather(glyph ? null : name);
  // Paths are drawn a little smaller inside the same box: size 22 gives 20.
  const drawn = glyph ? size : Math.round(size * 0.92);
  return (
    <View
      style={[
        { width: size, height: size, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
        style,
      ]}
    >
      {glyph ? (
        <SvgDrawing document={glyphXml(glyph, ink, solid ? 1 : fill, stroke)} width={drawn} height={drawn} />
      ) : null}
      {path ? (
        <SvgDrawing document={svgDocument(`<path d="${path}"/>`, ink, 2)} width={drawn} height={drawn} />
      ) : null}
    </View>
  );
}
