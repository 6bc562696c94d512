import { mix } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

/** The colour in which a cover fades into its page. */
export function useCoverTint() {
  const { c, isDark } = useTheme();
  return isDark ? mix('#0D111C', c.primary, 0.22) : mix('#EDEFF4', c.primary, 0.15);
}
