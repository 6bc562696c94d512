import type { IconName } from './glyphNames';
import { Icon } from './Icon';
import { KitIcon } from './KitIcon';
import { KIT_ICONS, type KitIconName } from './kitIcons';

export type AnyIconName = KitIconName | IconName;

export const isKitIcon = (name: AnyIconName): name is KitIconName => Object.hasOwn(KIT_ICONS, name);

/** An icon by a name of either set, the kit's own first. */
export const AnyIcon = ({ name, size, color }: { name: AnyIconName; size: number; color: string }) =>
  isKitIcon(name) ? (
    <KitIcon name={name} size={size} color={color} />
  ) : (
    <Icon name={name} size={size} color={color} />
  );
