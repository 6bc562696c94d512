import type { ThemeMode } from '@/kit/theme/grounds';
import { useTheme } from '@/kit/theme/useTheme';

type Shades = Record<ThemeMode, string>;

const roles = {
  muted: { light: '#565E70', dark: '#A9B1C3' },
  link: { light: '#2F55D4', dark: '#8FAAFF' },
  legal: { light: '#646C7E', dark: '#8E97AA' },
  /** Carries white text in both modes. */
  panel: { light: '#1C2F7E', dark: '#172044' },
} as const satisfies Record<string, Shades>;

/** The colours that only the pages on the way in have. */
export function useAuthColours(): Record<keyof typeof roles, string> {
  const { mode } = useTheme();
  return {
    muted: roles.muted[mode],
    link: roles.link[mode],
    legal: roles.legal[mode],
    panel: roles.panel[mode],
  };
}
