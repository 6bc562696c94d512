import { useLocalSearchParams, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { EnquirySent } from '@/features/growth/EnquirySent';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { DirectMessagesScreen } from './DirectMessagesScreen';
import { useCreator } from './member/useCreator';
import { DmColumn } from './talk/DmColumn';

const HUB = toHref('/(app)/(tabs)/hub');

const Storefront = lazyPart(async () => (await import('@/features/work/store/Storefront')).Storefront);

type Params = { id: string } & Partial<Record<'order' | 'tab' | 'sent' | 'lane', string>>;

/** The page on which people reach a creator: the chat, or the word that an enquiry went out. */
export function DirectMessages() {
  const { id, order, tab, sent, lane } = useLocalSearchParams<Params>();
  const { dm } = useStrings();
  return (
    <InCommunityColour theme={useCreator(id).theme}>
      {tab === 'work' && sent ? (
        <SentPage communityId={id} />
      ) : tab === 'work' ? (
        <WorkPage communityId={id} />
      ) : (
        <DmColumn>
          <DirectMessagesScreen
            communityId={id}
            draft={order ? dm.askDraft(order) : undefined}
            initialLane={lane === 'priority' ? lane : null}
          />
        </DmColumn>
      )}
    </InCommunityColour>
  );
}

/** What the creator makes to order, where people come to talk about it. */
function WorkPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  return <Storefront communityId={communityId} onBack={() => goBack(router, HUB)} />;
}

function SentPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { name } = useCreator(communityId);
  return (
    <Screen bar={<SubTop title="" onBack={() => goBack(router, HUB)} />}>
      <View style={styles.sent}>
        <EnquirySent creatorName={name} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  sent: { paddingTop: 24 },
});
