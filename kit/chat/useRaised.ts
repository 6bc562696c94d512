import { useTheme } from '../theme/useTheme';

/** A sheet that lies on the page. */
export function useRaised(borderRadius: number) {
  const { c } = useTheme();
  return {
    borderRadius,
    borderCurve: 'continuous',
    backgroundColor: c.sheet,
    boxShadow: c.shadow.soft === 'none' ? undefined : c.shadow.soft,
  } as const;
}
