/*
 * Draws an icon, or a font mark in its place, centred on a rounded tile. One hue colours both: the
 * tile is the sheet colour mixed with it, and the ink is the hue mixed with white in the dark
 * theme or black in the light one.
 */
import { View } from 'react-native';

import { DUO_HUES, type DuoHue, duoHueOf } from './duo';
import { FontMark } from '../marks/FontMark';
import type { IconName } from './glyphNames';
import { Icon } from './Icon';
import type { FontMarkName } from '../marks/fontMarks';
import { mix } from '../theme/colour';
import { useTheme } from '../theme/useTheme';

interface RichIconProps {
  icon: IconName;
  size?: number;
  hue?: DuoHue;
  /** A mark in the icon's place. */
  glyph?: FontMarkName;
}

/** A tile in the icon's hue, with the icon in a deeper shade of it. */
export function RichIcon({ icon, size = 36, hue, glyph }: RichIconProps) {
  const { c, isDark } = useTheme();
  // Without a hue the icon's name decides, even when a glyph is drawn instead.
  const colour = DUO_HUES[hue ?? duoHueOf(icon)];
  const ink = mix(colour, isDark ? '#FFFFFF' : '#000000', 0.25);
  // Size 36 gives round(18.72), so 19.
  const drawn = Math.round(size * 0.52);
  const tile = {
    width: size,
    height: size,
    borderRadius: size >= 46 ? 11 : size >= 40 ? 10 : 9,
    backgroundColor: mix(c.sheet, colour, 0.14),
  };
  return (
    <View
      style={[
        tile,
        { alignItems: 'center', justifyContent: 'center', flexShrink: 0, borderCurve: 'continuous' },
      ]}
    >
      {glyph ? (
        <FontMark name={glyph} size={drawn} color={ink} />
      ) : (
        <Icon name={icon} size={drawn} color={ink} />
      )}
    </View>
  );
}
