import { useTheme } from '../theme/useTheme';

/** What is still to come on bars and lines. */
export function useLearnTrack() {
  const { c, isDark } = useTheme();
  return isDark ? c.track : '#DDE1EA';
}
