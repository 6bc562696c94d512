import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useScreenRead } from '@/core/api/useScreenRead';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';
import { useSettled } from '@/core/launch/useSettled';

import { type HubSection, isHubSection } from '../isHubSection';
import { HubTasksPage } from './HubTasksPage';
import { Place } from './main/Place';
import { OfMyCommunity, type PlaceCommunity } from './OfMyCommunity';
import { PlaceFailed } from './PlaceFailed';
import { PlaceLoading } from './PlaceLoading';

interface SectionPageProps extends PlaceCommunity {
  section: HubSection;
  title?: string;
}

const SIDE_PLACES: readonly HubSection[] = ['picks', 'alerts', 'live', 'recipes', 'itineraries'];
const loadSidePlaces = () => import('./sidePlaces');

function SectionPage({ section, title, ...community }: SectionPageProps) {
  useScreenRead('hub', community.communityId, community.creator ? 'creator' : 'member');
  const ownName = useNicheHubLabels(community.niche)(section);
  // Also fetched at rest, so that they open later without a network.
  const isSettled = useSettled(true);
  const side = useLoadedPart(isSettled || SIDE_PLACES.includes(section), loadSidePlaces);
  const waiting = <PlaceLoading onBack={community.onBack} />;
  switch (section) {
    case 'picks':
      return side ? <side.HubPicksPage {...community} /> : waiting;
    case 'alerts':
      return side ? <side.HubAlertsPage {...community} /> : waiting;
    case 'live':
      return side ? <side.HubLivePage {...community} /> : waiting;
    case 'tasks':
      return <HubTasksPage {...community} title={title ?? ownName} />;
    case 'recipes':
    case 'itineraries':
      return side ? <side.HubKindPostsPage {...community} place={section} title={ownName} /> : waiting;
    default:
      return <Place key={section} {...community} section={section} />;
  }
}

interface HubPlaceScreenProps {
  section: string;
  title?: string;
  /** Left out: the current one. */
  communityId?: string;
}

/** One place of a community, which is the current one for as long as the page is in front. */
export function HubPlaceScreen({ section, title, communityId }: HubPlaceScreenProps) {
  useFocusEffect(
    useCallback(() => {
      const { id, set } = useCurrentCommunity.getState();
      if (communityId && communityId !== id) set(communityId);
    }, [communityId]),
  );
  if (!isHubSection(section)) return <PlaceFailed />;
  return (
    <OfMyCommunity communityId={communityId}>
      {(community) => <SectionPage {...community} section={section} title={title} />}
    </OfMyCommunity>
  );
}
