/*
 * Draws one of the kit's own icons, outlined or filled, in a box given by a size name or a number.
 * The markup is turned into a whole SVG document by kitIconXml and handed to SvgDrawing.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/useTheme';
import { KIT_ICONS, type KitIconName } from './kitIcons';
import { KIT_ICONS_ON } from './kitIconsOn';
import { SvgDrawing } from './SvgDrawing';
import { kitIconXml } from './svgDocument';

/**
 * Stroke widths are in units of the 24 grid and shrink with the box: 2.2 at box 14 comes out near
 * 1.3, 1.8 at box 30 at 2.25.
 */
const sizes = {
  i: { box: 22, stroke: 1.9 },
  s: { box: 18, stroke: 1.9 },
  xs: { box: 14, stroke: 2.2 },
  l: { box: 30, stroke: 1.8 },
} as const;

export type KitIconSize = keyof typeof sizes | number;

interface KitIconProps {
  name: KitIconName;
  size?: KitIconSize;
  color?: string;
  filled?: boolean;
  /** The surface behind the icon, seen through its openings. */
  cut?: string;
  stroke?: number;
  style?: StyleProp<ViewStyle>;
}

export function KitIcon({ name, size = 'i', color, filled = false, cut, stroke, style }: KitIconProps) {
  const { c } = useTheme();
  const look = typeof size === 'number' ? { box: size, stroke: 1.8 } : sizes[size];
  // Not every icon has a filled variant; one without it keeps its outline.
  const markup = (filled && KIT_ICONS_ON[name]) || KIT_ICONS[name];
  // A stroke of 0 counts as not given and falls back to the width of the size.
  const drawing = kitIconXml(markup, color ?? c.ink, cut ?? c.sheet, stroke || look.stroke);
  return (
    <View style={[{ width: look.box, height: look.box, pointerEvents: 'none' }, style]}>
      <SvgDrawing key={filled ? 'on' : 'off'} document={drawing} width={look.box} height={look.box} />
    </View>
  );
}
