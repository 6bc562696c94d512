/*
 * Draws the kit icon of a tile if it names one, otherwise its other icon, and nothing when it has
 * neither.
 */
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';

import type { ActionTile } from '../../../create/ActionTile';

export function ActionIcon({ tile, size, color }: { tile: ActionTile; size: number; color: string }) {
  if (tile.kit) return <KitIcon name={tile.kit} size={size} color={color} />;
  return tile.icon ? <Icon name={tile.icon} size={size} color={color} /> : null;
}
