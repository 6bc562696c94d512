import { useQueries, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { isMembership } from '@/core/communities/mergeCommunities';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery } from '@/core/queries/consults';
import { creditsQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

/** Each costs two reads. */
const MOST_COMMUNITIES = 6;

const dmSettingsQuery = (communityId: string) => ({
  queryKey: typedKey('communities', communityId, 'dm', 'settings-for-buy'),
  queryFn: async () =>
    (await answerOf(api.GET('/v1/communities/{communityId}/dm', { params: { path: { communityId } } })))
      .settings,
  retry: false,
});

function usePlacesToSpend() {
  const joined = useMyCommunities()
    .all.filter(
      (community) => community.role !== 'creator' && community.membershipId && isMembership(community),
    )
    .slice(0, MOST_COMMUNITIES);
  const chats = useQueries({ queries: joined.map(({ id }) => dmSettingsQuery(id)) });
  const consults = useQueries({
    queries: joined.map(({ id }) => ({ ...consultSettingsQuery(id), retry: false })),
  });
  return joined.flatMap((community, at) => [
    ...(chats[at]?.data?.priorityEnabled ? [{ community, use: 'priority', page: 'dm' } as const] : []),
    ...(consults[at]?.data?.enabled ? [{ community, use: 'consult', page: 'consult' } as const] : []),
  ]);
}

/** After a pack was bought: the new balance, and where it can be spent. */
export function CreditsAdded() {
  const router = useRouter();
  const { credits: texts } = useStrings().buy;
  const name = useAuth((auth) => auth.session?.account.displayName ?? '');
  const wallet = useQuery(creditsQuery());
  const places = usePlacesToSpend();
  // The balance that was saved is the one from before the purchase.
  const balance = wallet.isFetchedAfterMount && wallet.isSuccess ? texts.balance(wallet.data.balance) : '';
  return (
    <View style={styles.page}>
      <EmptyState
        kitIcon="check"
        tone="success"
        title={texts.added}
        body={`${texts.thanks(name && firstName(name))} ${balance}`}
      />
      {places.length > 0 ? (
        <>
          <SectionLabel text={texts.spend} />
          <Card kind="list" divided>
            {places.map(({ community, use, page }) => (
              <Row
                key={`${community.id} ${use}`}
                leading={
                  <Logo
                    uri={publicAssetUrl(community.avatarKey)}
                    name={community.name}
                    of={community}
                    size={40}
                  />
                }
                title={community.name}
                meta={texts[use]}
                chevron
                onPress={() => router.replace(toHref(`/community/${community.id}/${page}`))}
              />
            ))}
          </Card>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 12 } });
