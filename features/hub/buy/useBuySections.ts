import { useQuery } from '@tanstack/react-query';

import type { ReportType } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch } from '@/core/prefetch/usePrefetch';
import { reportTypesQuery } from '@/core/queries/consults';
import { useHeldProductPrices } from '@/features/selling/useHeldProductPrices';
import { useNichePresets } from '@/shell/niche/usePreset';

import { openSection } from '../openSection';
import { useHubRows } from '../tiles/useHubRows';
import { useHubData } from '../useHubData';
import { useHubNav } from '../useHubNav';
import type { BuyCommunity, BuyRow, BuySections } from './BuySection';
import { useNicheBuyRows } from './dress/useNicheBuyRows';
import { useNicheBuyRowsA } from './dress/useNicheBuyRowsA';
import { ownPlacesOf, reportRows, withOwnPlaces } from './ownPlaces';
import { PLACE_MARKS } from './placeMarks';
import { plainSection } from './plainSections';
import { splitShop } from './shopRows';
import { useCommunityPages } from './useCommunityPages';

const NO_TYPES: ReportType[] = [];

/** What a community offers, place by place, as its niche shows it. */
export function useBuySections(
  community: BuyCommunity,
  creator: boolean,
  creatorFirst: string,
  creatorName: string,
): BuySections {
  const { id, niche } = community;
  const strings = useStrings();
  const prefetch = usePrefetch();
  const go = useCommunityPages(id);
  const nav = useHubNav(id, creator);
  const data = useHubData(id, creator);
  const heldPaise = useHeldProductPrices(id, data.products);
  const places = useHubRows(id, niche, data);
  const { byNiche, settled } = useNichePresets();
  const { data: reportTypes = NO_TYPES } = useQuery(reportTypesQuery(id));
  const dress = useNicheBuyRows(community, creator);
  const dressA = useNicheBuyRowsA(community, creator);

  const preset = niche ? byNiche[niche] : undefined;
  const openConsult = places.find(({ key }) => key === 'consult')?.onPress ?? (() => go('consult'));
  const own = { creator, strings, reportTypes, nav, openConsult };
  const reports = ownPlacesOf(preset?.hubOrder ?? []).includes('reports') ? [] : reportRows(own);
  const warmEvent = (eventId: string) => prefetch(`/community/${id}/events/${eventId}`);
  const looks: BuyRow = {
    ...PLACE_MARKS.picks,
    key: 'looks',
    title: strings.nicheB.buyRows.looks(creatorFirst),
    meta: strings.nicheB.buyRows.looksLine,
    verb: '',
    chevron: true,
    onPress: () => openSection(id, 'picks'),
  };

  // Without a pick that page is empty.
  const leadRows = places.some(({ key, muted }) => key === 'picks' && !muted) ? [looks] : [];

  const plain = places
    .map((place) => plainSection(place, { data, heldPaise, niche, strings, nav, warmEvent, reports }))
    .flatMap((section) =>
      splitShop(section, { creator, niche, strings, products: data.products, leadRows, go }),
    );
  const all = preset ? withOwnPlaces(plain, preset, own) : plain;
  return {
    sections: dressA(dress(all, data, creatorName), data, creatorName),
    known: settled && !data.loading,
    refreshing: data.refreshing,
  };
}
