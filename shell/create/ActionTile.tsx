import { useSheetCanvas } from '@/kit/contexts';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { KindKey } from '@/kit/theme/kindColors';
import { useTheme } from '@/kit/theme/useTheme';

/** Something to create, as a tile or a row. */
export interface ActionTile {
  key: string;
  label: string;
  sub?: string;
  kind?: KindKey | null;
  kit?: KitIconName;
  /** Drawn where the kit has no icon for it. */
  icon?: IconName;
  onPress: () => void;
}

export const spokenTile = (label: string, sub: string | undefined) => (sub ? `${label}, ${sub}` : label);

export function ActionIcon({ tile, size, color }: { tile: ActionTile; size: number; color: string }) {
  if (tile.kit) return <KitIcon name={tile.kit} size={size} color={color} />;
  return tile.icon ? <Icon name={tile.icon} size={size} color={color} /> : null;
}

export function useTileGround() {
  const { c } = useTheme();
  return useSheetCanvas() ? c.sheet : c.primarySoft;
}
