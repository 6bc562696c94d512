import { useWindowDimensions } from 'react-native';

import { useWideKind, webRailWidth } from '@/kit/layout/windowKind';

import { useRailCommunities } from '../communities/useRailCommunities';
import { RailCommunityRow } from '../wide/RailCommunityRow';
import type { RailItem } from '../wide/RailItem';
import { TabletRail } from '../wide/TabletRail';
import { WebRail } from '../wide/WebRail';
import { useSidebarFolded } from '../wide/wideWindow';
import type { TabRoute } from './tabRoutes';
import { usePlaceBadges } from './usePlaceBadges';
import { type Place, usePlaceItems } from './usePlaceItems';

interface AppRailsProps {
  places: readonly TabRoute[];
  active: TabRoute | null;
  onPick: (route: TabRoute) => void;
  /** Icons alone, however much room there is. */
  folded?: boolean;
}

/** As many communities as a rail has room for. */
const MOST_COMMUNITIES = 6;

/** The places of a wide window, and the person's communities. */
export function AppRails({ places, active, onPick, folded = false }: AppRailsProps) {
  const items = usePlaceItems();
  const badges: Partial<Record<TabRoute, boolean>> = usePlaceBadges();
  const communities = useRailCommunities().slice(0, MOST_COMMUNITIES);
  const sidebarFolded = useSidebarFolded();
  const isTablet = useWideKind() === 'tablet';
  const width = webRailWidth(useWindowDimensions().width);
  const compact = width < 200;

  const nav = places
    .filter((place): place is Place => place !== 'archived')
    .map((key): RailItem => ({ key, label: items[key].label, dot: badges[key] }));
  const rail = { nav, value: active, onChange: onPick };
  if (isTablet && (folded || sidebarFolded)) return <TabletRail {...rail} communities={communities} />;
  return (
    <WebRail {...rail} width={width} compact={compact}>
      {communities.map((community) => (
        <RailCommunityRow key={community.key} community={community} compact={compact} />
      ))}
    </WebRail>
  );
}
