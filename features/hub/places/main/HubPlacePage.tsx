/*
 * Builds the page of one main place: the frame with its header actions, then the failure, the
 * empty state or the section itself. HubPlacePage chooses between them by the place's key, its
 * empty flag and whether the reader is the creator. It also holds the search text, which
 * HubSectionView hands on to the member's course list.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { BagButton } from '@/features/market/bag/BagButton';
import { ReadFailed } from '@/kit/states/ReadFailed';

import { GradientCard } from '../../cards/GradientCard';
import type { HubData } from '../../HubData';
import type { HubPlace } from '../../hubPlaces';
import { SearchBar } from '../../lists/SearchBar';
import { useHubAdd } from '../../useHubNav';
import { EmptyPlace } from '../EmptyPlace';
import { PlaceFrame } from '../PlaceFrame';
import { HubSectionView } from './HubSectionView';

function HubWorkRow() {
  const router = useWarmRouter();
  const { home, hubUi } = useStrings();
  return (
    <GradientCard
      tag={hubUi.work.tag}
      name={home.workTab}
      icon="briefcase"
      onPress={() => router.push('/(app)/hub/work')}
    >
      {hubUi.work.line}
    </GradientCard>
  );
}

interface HubPlacePageProps {
  place: HubPlace;
  data: HubData;
  communityId: string;
  communityName: string;
  onBack: () => void;
}

export function HubPlacePage({
  place: { key, label, line, empty, bar },
  data,
  communityId,
  communityName,
  onBack,
}: HubPlacePageProps) {
  const { hub } = useStrings();
  const [query, setQuery] = useState('');
  const { creator } = data;
  // Only the one-to-one place passes its label on; the others give null to both useHubAdd and
  // HubSectionView.
  const title = key === 'one' ? label : null;
  // The hook has to run on every render, for members too. Its result reaches only a creator:
  // through the frame when the place holds something, through EmptyPlace when it does not.
  const add = { title: hub.grow[key].add, onPress: useHubAdd(communityId, title)[key] };
  const failure = data.failures[key];
  // A failure keeps the empty state away, since a read that failed does not prove that there is
  // nothing. It does not hide content that is already there: the error then stands above the
  // section.
  return (
    <PlaceFrame
      title={label}
      communityName={communityName}
      onBack={onBack}
      onRefresh={data.retry}
      right={key === 'shop' && !creator && !empty ? <BagButton communityId={communityId} round /> : null}
      create={creator && !empty ? add : null}
    >
      {failure ? <ReadFailed error={failure} onRetry={data.retry} /> : null}
      {empty && !failure ? (
        <EmptyPlace
          place={key}
          communityId={communityId}
          communityName={communityName}
          title={line}
          add={creator ? { ...add, body: hub.grow[key].body } : null}
        />
      ) : null}
      {key === 'learn' && !creator && !empty ? (
        <SearchBar
          value={query}
          onChange={setQuery}
          placeholder={hub.searchCourses}
          autoFocus={false}
          inset={false}
        />
      ) : null}
      {empty ? null : (
        <HubSectionView
          section={key}
          data={data}
          communityId={communityId}
          query={query}
          title={title}
          bar={bar}
        />
      )}
      {key === 'one' && creator ? <HubWorkRow /> : null}
    </PlaceFrame>
  );
}
