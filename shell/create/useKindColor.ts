/*
 * Looks up a kind's ink and tint for the current mode; null when there is no kind or no colour for
 * it.
 */
import { kindColor, kindTint } from '@/kit/theme/kindColors';
import { useTheme } from '@/kit/theme/useTheme';

export function useKindColor(kind: string | null | undefined) {
  const { mode } = useTheme();
  const ink = kind && kindColor(kind, mode);
  return ink ? { ink, tint: kindTint(kind, mode) } : null;
}
