import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { LinkedCommunity } from './useLinkedCommunity';

interface LinkedCommunityCardProps {
  community: LinkedCommunity;
  onPress?: () => void;
}

/** The community that waits for the person. */
export function LinkedCommunityCard({ community, onPress }: LinkedCommunityCardProps) {
  const { creatorMembers } = useStrings().shell.onboard;
  const { name, creator, members, avatarKey } = community;
  return (
    <Card kind="list">
      <Row
        wrap
        leading={<Logo uri={publicAssetUrl(avatarKey)} name={name} of={community} size={52} />}
        title={name}
        meta={members === null ? creator : creatorMembers(creator, members)}
        chevron={Boolean(onPress)}
        onPress={onPress}
      />
    </Card>
  );
}
