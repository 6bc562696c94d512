/*
 * Gathers the data, the niche's names and the place's own entry for one section, then hands them
 * to HubPlacePage. PlaceLoading, with its way back, stands in until the reads and presets have
 * settled, or when hubPlaces gives no entry.
 */
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';
import { useNichePresets } from '@/shell/niche/usePreset';

import type { MainPlace } from '../../HubData';
import { hubPlaces } from '../../hubPlaces';
import { useHubData } from '../../useHubData';
import { PlaceLoading } from '../PlaceLoading';
import { HubPlacePage } from './HubPlacePage';

interface PlaceProps {
  communityId: string;
  communityName: string;
  niche: NicheKey | null;
  creator: boolean;
  section: MainPlace;
  onBack: () => void;
}

/** One of the five main places, under the name that the niche gives it. */
export function Place({ niche, creator, section, ...page }: PlaceProps) {
  const strings = useStrings();
  const data = useHubData(page.communityId, creator);
  const { settled } = useNichePresets();
  const ownName = useNicheHubLabels(niche)(section);
  const place = hubPlaces(data, strings).find(({ key }) => key === section);
  if (data.loading || !settled || !place) return <PlaceLoading onBack={page.onBack} />;
  // The niche's name comes first, then the member's own wording for one-to-one, then the default
  // label. Waiting for the presets above keeps a default name from showing first and changing
  // after.
  const label = ownName ?? (section === 'one' && !creator ? strings.hub.tiles.oneMember : place.label);
  return <HubPlacePage {...page} place={{ ...place, label }} data={data} />;
}
