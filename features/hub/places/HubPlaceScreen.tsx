import { useScreenRead } from '@/core/api/useScreenRead';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';

import { type HubSection, isHubSection } from '../isHubSection';
import { HubKindPostsPage } from '../kindPosts/HubKindPostsPage';
import { HubLivePage } from '../live/LiveListPage';
import { HubAlertsPage } from './HubAlertsPage';
import { HubPicksPage } from './HubPicksPage';
import { HubTasksPage } from './HubTasksPage';
import { Place } from './main/Place';
import { OfMyCommunity, type PlaceCommunity } from './OfMyCommunity';
import { PlaceFailed } from './PlaceFailed';

interface SectionPageProps extends PlaceCommunity {
  section: HubSection;
  title?: string;
}

function SectionPage({ section, title, ...community }: SectionPageProps) {
  useScreenRead('hub', community.communityId, community.creator ? 'creator' : 'member');
  const ownName = useNicheHubLabels(community.niche)(section);
  switch (section) {
    case 'picks':
      return <HubPicksPage {...community} />;
    case 'alerts':
      return <HubAlertsPage {...community} />;
    case 'live':
      return <HubLivePage {...community} />;
    case 'tasks':
      return <HubTasksPage {...community} title={title ?? ownName} />;
    case 'recipes':
    case 'itineraries':
      return <HubKindPostsPage {...community} place={section} title={ownName} />;
    default:
      return <Place key={section} {...community} section={section} />;
  }
}

/** One place of the current community. */
export function HubPlaceScreen({ section, title }: { section: string; title?: string }) {
  if (!isHubSection(section)) return <PlaceFailed />;
  return (
    <OfMyCommunity>
      {(community) => <SectionPage {...community} section={section} title={title} />}
    </OfMyCommunity>
  );
}
