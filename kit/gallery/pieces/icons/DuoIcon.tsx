import { type DuoHue, duoHueOf, useDuoColor } from '../../../icons/duo';
import type { IconName } from '../../../icons/glyphNames';
import { Icon } from '../../../icons/Icon';

interface DuoIconProps {
  icon: IconName;
  size?: number;
  hue?: DuoHue;
  color?: string;
}

/** An icon in its own hue. */
export function DuoIcon({ icon, size = 24, hue, color }: DuoIconProps) {
  const own = useDuoColor(hue ?? duoHueOf(icon));
  return <Icon name={icon} size={size} color={color ?? own} />;
}
