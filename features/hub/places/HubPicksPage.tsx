import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { PicksSection } from '@/features/market/picks/PicksSection';
import { Button } from '@/kit/buttons/Button';

import { PlaceFrame } from './PlaceFrame';

interface HubPicksPageProps {
  communityId: string;
  communityName: string;
  creator: boolean;
  onBack: () => void;
}

export function HubPicksPage({ communityId, communityName, creator, onBack }: HubPicksPageProps) {
  const router = useWarmRouter();
  const { hub, market } = useStrings();
  const manage = () =>
    router.push({ pathname: '/(app)/community/[id]/market/manage/picks', params: { id: communityId } });
  return (
    <PlaceFrame
      title={hub.picksPlace.title}
      communityName={communityName}
      onBack={onBack}
      right={
        creator ? (
          <Button
            small
            variant="secondary"
            full={false}
            icon="edit-3"
            title={market.picksTitle}
            onPress={manage}
          />
        ) : null
      }
    >
      <PicksSection communityId={communityId} showGroupChips />
    </PlaceFrame>
  );
}
