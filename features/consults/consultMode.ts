import type { NicheKey } from '@/contract/niche';

type Niche = NicheKey | null | undefined;

const WRITTEN: NicheKey[] = ['beauty', 'lifestyle_fashion', 'travel', 'parenting_kids', 'arts_crafts'];

/** What the consult place leads with: a live chat, written reports, or calls. */
export function consultModeFor(niche: Niche) {
  if (!niche || niche === 'spiritual_astrology') return 'chat';
  return WRITTEN.includes(niche) ? 'written' : 'calls';
}

export const callsOnly = (niche: Niche) => niche === 'business' || niche === 'health_nutrition';

export const chatLeads = (niche: Niche) => consultModeFor(niche) === 'chat';
