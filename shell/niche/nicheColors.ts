import type { NicheKey } from '@/contract/niche';
import { accentShades } from '@/kit/theme/accentShades';
import { hues } from '@/kit/theme/hues';
import { nicheInfo } from '@/kit/theme/niches';

export const nicheColor = (niche: NicheKey) => hues[nicheInfo(niche).hue].primary;

/** Deep enough for white words on it. */
export const nicheMark = (niche: NicheKey) => accentShades(nicheColor(niche), 'light').solid;
