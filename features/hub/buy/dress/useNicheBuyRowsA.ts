import { useStrings } from '@/core/locale/useStrings';

import type { BuyCommunity, BuySectionKey } from '../BuySection';
import { useCommunityPages } from '../useCommunityPages';
import { arrangeOverview } from './arrangeOverview';
import { alerts, events, itineraries, live, recipes } from './datedBuilders';
import type { Builder, Dresser } from './Dressing';
import { batches, learn, programs, tests } from './learnBuilders';
import { NICHE_DRESS } from './nicheDress';
import { ask, consult, madeToOrder, one, shop } from './sellingBuilders';
import { useCommunityFace } from './useCommunityFace';
import { type DressGiven, useDressReads } from './useDressReads';

const BUILDERS: Partial<Record<BuySectionKey, Builder<DressGiven>>> = {
  alerts,
  ask,
  batches,
  consult,
  events,
  itineraries,
  learn,
  live,
  made_to_order: madeToOrder,
  one,
  programs,
  recipes,
  shop,
  tests,
};

/** Dresses and arranges the sections of the niches in `NICHE_DRESS`; those of others pass as they are. */
export function useNicheBuyRowsA({ id: communityId, niche }: BuyCommunity, creator: boolean): Dresser {
  const strings = useStrings();
  const go = useCommunityPages(communityId);
  const face = useCommunityFace(communityId);
  const dress = niche ? NICHE_DRESS[niche] : undefined;
  const reads = useDressReads(communityId, dress ? niche : null);

  return (sections, data, creatorName) => {
    if (!niche || !dress) return sections;
    const given = { ...reads, ...face, communityId, niche, dress, creator, creatorName, data, strings, go };
    const dressed = sections.flatMap((plain) => {
      const section = { ...plain, icon: dress.icons[plain.key] ?? plain.icon };
      return (!section.empty && BUILDERS[section.key]?.(section, given)) || section;
    });
    return arrangeOverview(dressed, niche, dress, strings);
  };
}
