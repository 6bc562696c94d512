import type { IconName } from '../../../icons/glyphNames';
import { Icon } from '../../../icons/Icon';

const glyphs: Partial<Record<IconName, IconName>> = {
  home: 'home',
  inbox: 'inbox',
  grid: 'hub',
  video: 'reels',
  sliders: 'studio',
  'bar-chart-2': 'studio',
  user: 'user',
  'book-open': 'book',
  'shopping-bag': 'bag',
  bell: 'bell',
};

interface PlaceGlyphProps {
  name: IconName;
  /** The place that is open. */
  on?: boolean;
  size?: number;
  color?: string;
}

/** The icon of one of the app's places. */
export const PlaceGlyph = ({ name, on = false, size = 24, color }: PlaceGlyphProps) => (
  <Icon name={glyphs[name] ?? name} size={size} color={color} fill={on ? 0.28 : 0.16} />
);
