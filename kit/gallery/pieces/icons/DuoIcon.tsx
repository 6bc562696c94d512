/*
 * Draws an icon in the hue that belongs to its name, unless the caller gives another hue or an
 * exact colour.
 */
import { DUO_HUES, type DuoHue, duoHueOf } from '../../../icons/duo';
import type { IconName } from '../../../icons/glyphNames';
import { Icon } from '../../../icons/Icon';
import { mix } from '../../../theme/colour';
import { useIsDark } from '../../../theme/useTheme';

export function useDuoColor(hue: DuoHue): string {
  return useIsDark() ? mix(DUO_HUES[hue], '#FFFFFF', 0.12) : DUO_HUES[hue];
}

interface DuoIconProps {
  icon: IconName;
  size?: number;
  hue?: DuoHue;
  color?: string;
}

/** An icon in its own hue. */
export function DuoIcon({ icon, size = 24, hue, color }: DuoIconProps) {
  // Worked out even when `color` wins, because a hook has to run on every render.
  const own = useDuoColor(hue ?? duoHueOf(icon));
  return <Icon name={icon} size={size} color={color ?? own} />;
}
