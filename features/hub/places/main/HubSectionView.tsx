import { SkeletonList } from '@/kit/states/SkeletonList';

import type { HubData, MainPlace } from '../../HubData';
import { hasAny } from '../../hubPlaces';
import { useHubNav } from '../../useHubNav';
import { Challenges } from './Challenges';
import { Events } from './Events';
import { Learn } from './Learn';
import { LearnCreator } from './LearnCreator';
import { OneOnOne } from './OneOnOne';
import { Shop } from './Shop';

interface HubSectionViewProps {
  section: MainPlace;
  data: HubData;
  communityId: string;
  /** What is searched for among the courses. */
  query?: string;
  /** The name of the one-to-one place. */
  title?: string | null;
  /** How full the next event is, once few seats are left. */
  bar?: number | null;
}

/** What stands in a main place. */
export function HubSectionView({
  section,
  data,
  communityId,
  query = '',
  title = null,
  bar = null,
}: HubSectionViewProps) {
  const nav = useHubNav(communityId, data.creator, section === 'one' ? title : null);
  if (data.loading && !hasAny(section, data)) return <SkeletonList variant="row" count={3} />;
  switch (section) {
    case 'learn':
      return data.creator ? (
        <LearnCreator data={data} nav={nav} />
      ) : (
        <Learn data={data} nav={nav} query={query} />
      );
    case 'shop':
      return <Shop data={data} nav={nav} communityId={communityId} />;
    case 'one':
      return <OneOnOne data={data} nav={nav} />;
    case 'events':
      return <Events data={data} nav={nav} bar={bar} />;
    case 'challenges':
      return <Challenges data={data} nav={nav} />;
  }
}
