/*
 * Turns the community's colour into gradient stops, ending in the colour itself unless it is the
 * new-look blue, which has a palette that follows the mode.
 */
import { mix } from '@/kit/theme/colour';
import { NEW_LOOK_BLUE } from '@/kit/theme/hues';
import { paletteFor } from '@/kit/theme/palette';
import { useTheme } from '@/kit/theme/useTheme';

/** What stands in for every missing picture. */
export function useHubGradient(): readonly string[] {
  const { community, mode } = useTheme();
  if (community.toUpperCase() === NEW_LOOK_BLUE) return paletteFor('blue', mode).gradient;
  const light = mix(community, '#FFFFFF', 0.38);
  return [light, mix(light, community, 0.5), community];
}
