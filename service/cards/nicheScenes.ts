import type { NicheKey } from '@/contract/niche';

/** A scene for communities that have no cover of their own. */
export const NICHE_SCENES: Partial<Record<NicheKey, string>> = {
  fitness: 'scenes/runners-bridge',
  sports: 'scenes/park-track',
  wellness: 'scenes/river-sunrise',
  travel: 'scenes/river-bridge',
  spiritual_astrology: 'scenes/ghat-lamps',
  cooking: 'scenes/jalebi',
  health_nutrition: 'scenes/tea-stop',
  exam_prep: 'scenes/blackboard',
  languages: 'scenes/prompts',
  parenting_kids: 'scenes/geometry',
  trading_finance: 'scenes/market-chart',
  business: 'scenes/report',
  careers: 'scenes/savings',
  gaming: 'scenes/gamepad',
  lifestyle_fashion: 'scenes/rail',
  beauty: 'scenes/dressing-table',
  ai_tools: 'scenes/prompts',
  gadgets_tech: 'scenes/gadgets',
  coding_skills: 'scenes/editor',
  arts_crafts: 'scenes/paints',
  music_dance: 'scenes/drums',
};
