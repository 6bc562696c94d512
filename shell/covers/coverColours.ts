import { mix } from '@/kit/theme/colour';
import { hues, isHueKey } from '@/kit/theme/hues';
import { useTheme } from '@/kit/theme/useTheme';

/** The two colours of a cover without a picture, the upper one first. */
export function useCoverFallback(hueKey?: string | null): readonly [string, string] {
  const { c, isDark } = useTheme();
  if (!isHueKey(hueKey)) return [c.primaryTop, c.primary];
  const { primary, deep } = hues[hueKey];
  return isDark ? [mix(deep, primary, 0.25), deep] : [primary, mix(primary, deep, 0.3)];
}
