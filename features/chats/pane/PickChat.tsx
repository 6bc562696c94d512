import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useCreator } from '@/features/dm/member/useCreator';
import { Card } from '@/kit/cards/Card';
import { useWideKind } from '@/kit/layout/windowKind';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

function CreatorRow({ communityId, onPress }: { communityId: string; onPress: () => void }) {
  const { name, photo, communityName } = useCreator(communityId);
  return (
    <Row
      leading={<PersonPhoto name={name} uri={photo} size={40} />}
      title={name}
      meta={communityName}
      onPress={onPress}
    />
  );
}

/** Stands in the place of a chat until one is picked. */
export function PickChat({ communities }: { communities: readonly MyCommunity[] }) {
  const { homeChats, shell } = useStrings();
  const words = shell.wideChats;
  const router = useWarmRouter();
  const isWeb = useWideKind() === 'web';
  const [isPicking, setPicking] = useState(false);
  const reachable = communities.filter(
    ({ role, membershipId, communityStatus }) =>
      role !== 'creator' && membershipId && communityStatus === 'active',
  );
  function write(communityId: string) {
    setPicking(false);
    router.push(toHref(`/(app)/community/${communityId}/dm`));
  }
  return (
    <View style={[styles.middle, { maxWidth: isWeb ? 440 : 380 }]}>
      <EmptyState
        bare
        kitIcon="chat"
        title={isWeb ? words.pickWeb : words.pick}
        body={isWeb ? words.pickWebBody : words.pickBody(homeChats.communities(communities.length))}
        action={shell.wide.find}
        actionVariant="secondary"
        onAction={() => router.push('/(app)/discover')}
        actionSize={isWeb ? 'full' : undefined}
        secondaryBeside
        secondary={isWeb ? words.messageCreator : null}
        onSecondary={() => setPicking(true)}
      />
      <Sheet
        open={isPicking}
        title={words.messageCreator}
        subtitle={words.messageCreatorSub}
        onClose={() => setPicking(false)}
      >
        {reachable.length > 0 ? (
          <Card kind="list" divided>
            {reachable.map(({ id }) => (
              <CreatorRow key={id} communityId={id} onPress={() => write(id)} />
            ))}
          </Card>
        ) : (
          <Text variant="purpose">{words.messageCreatorNone}</Text>
        )}
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, width: '100%', alignSelf: 'center', justifyContent: 'center' },
});
