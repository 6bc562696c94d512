import type { IconName } from '../icons/glyphNames';
import type { HueKey } from '../theme/hues';
import { NICHE_KEYS, type NicheKey, niches } from '../theme/niches';

export const NICHE_ICON: Record<NicheKey, IconName> = {
  fitness: 'nicheFitness',
  cooking: 'pot',
  trading_finance: 'nicheTrading',
  exam_prep: 'nicheExams',
  careers: 'nicheCareers',
  wellness: 'nicheWellness',
  travel: 'nicheTravel',
  lifestyle_fashion: 'nicheFashion',
  gadgets_tech: 'nicheTech',
  spiritual_astrology: 'nicheAstrology',
  music_dance: 'nicheMusic',
  languages: 'nicheLanguages',
  coding_skills: 'nicheCoding',
  parenting_kids: 'nicheParenting',
  beauty: 'nicheBeauty',
  arts_crafts: 'nicheArts',
  business: 'nicheBusiness',
  gaming: 'nicheGaming',
  sports: 'nicheSports',
  health_nutrition: 'nicheNutrition',
  ai_tools: 'nicheAI',
  other: 'grid',
};

export const NICHE_HUE = Object.fromEntries(NICHE_KEYS.map((key) => [key, niches[key].hue])) as Record<
  NicheKey,
  HueKey
>;
