import { useSheetCanvas } from '@/kit/contexts';
import type { IconName } from '@/kit/icons/glyphNames';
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

export function useTileGround() {
  const { c } = useTheme();
  return useSheetCanvas() ? c.sheet : c.primarySoft;
}
