import type { MyCommunity } from '@/core/communities/MyCommunity';
import { Count } from '@/kit/marks/Count';
import { Logo } from '@/kit/marks/Logo';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { logoOf } from '@/shell/communities/communityLook';

interface CommunityChatsRowProps {
  community: MyCommunity;
  line: string;
  unread: number;
  hair: boolean;
  onPress: () => void;
}

/** All my groups of one community. */
export function CommunityChatsRow({ community, line, unread, hair, onPress }: CommunityChatsRowProps) {
  const { name } = community;
  return (
    <>
      {hair ? <Hair inset={74} /> : null}
      <Row
        chevron
        accessibilityLabel={unread > 0 ? `${name}, ${unread}` : name}
        leading={<Logo uri={logoOf(community)} name={name} of={community} size={48} />}
        title={name}
        meta={line}
        unread={unread > 0}
        right={unread > 0 ? <Count n={unread} /> : null}
        onPress={onPress}
      />
    </>
  );
}
