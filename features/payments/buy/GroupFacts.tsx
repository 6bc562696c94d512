import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { groupsQuery } from '@/core/queries/groups';
import { Text } from '@/kit/text/Text';

import { useGroupEnd } from '../useGroupEnd';
import { usePaywallExtras } from '../usePaywallExtras';

/** Under a paid group's price: until when there is one, how alive it is, and what the law wants said about trading. */
export function GroupFacts({
  community,
  groupId,
}: {
  community: Pick<MyCommunity, 'id' | 'niche'>;
  groupId: string;
}) {
  const group = useQuery(groupsQuery(community.id)).data?.find(({ id }) => id === groupId);
  const { lastPost, disclosure } = usePaywallExtras(
    community.id,
    community.niche,
    group && { settings: group.settings, lastMessageAt: group.lastPostAt ?? group.lastMessageAt },
  );
  const ends = useGroupEnd(community.id, groupId);
  return [ends, lastPost, disclosure].map(
    (line) =>
      line && (
        <Text key={line} variant="m" style={styles.line}>
          {line}
        </Text>
      ),
  );
}

const styles = StyleSheet.create({ line: { marginHorizontal: 12 } });
