import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { callsQuery } from '@/core/queries/whatsOn';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { isMissing } from '@/shell/LoadFailed';
import { SubPage } from '@/shell/SubPage';

import { WhatsOnCardView } from '../cards/WhatsOnCardView';
import { FINDER_HREF } from '../itemHref';
import { useCardActions } from '../join/useCardActions';

/** The one-to-one calls of a community; the one that was asked for comes first. */
export function CallsPage({ communityId, typeId }: { communityId: string; typeId?: string }) {
  useAccountTheme();
  const words = useStrings().whatsOn;
  const query = useQuery({ ...callsQuery(communityId), enabled: communityId !== '' });
  const { actions, sheets } = useCardActions();
  const calls = (query.data?.calls ?? []).toSorted(
    (a, b) => Number(b.id === typeId) - Number(a.id === typeId),
  );
  const none = <EmptyState kitIcon="phone" title={words.noCalls} />;
  return (
    <SubPage title={words.callsTitle} subtitle={query.data?.community.name} fallback={FINDER_HREF}>
      <View style={styles.cards}>
        {calls.map((card) => (
          <WhatsOnCardView key={card.key} card={card} actions={actions} />
        ))}
        {!calls.length &&
          (communityId && !isMissing(query.error) ? <ListState query={query} empty={none} /> : none)}
      </View>
      {sheets}
    </SubPage>
  );
}

const styles = StyleSheet.create({ cards: { gap: 12 } });
