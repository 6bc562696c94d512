import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Together } from '@/core/paint/Together';
import { consultSettingsQuery, reportTypesQuery } from '@/core/queries/consults';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { TopButton } from '@/kit/buttons/TopButton';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { InRow, RowsCard } from '../cards/rows';
import { consultHref } from '../consultHrefs';
import { AvailableCard } from './AvailableCard';
import { BookedCalls } from './BookedCalls';
import { LeftRequests } from './LeftRequests';
import { LiveChats } from './LiveChats';
import { ToWriteRow } from './ToWriteRow';

/** Who waits for the team of a community, and the way to all else about its consults. */
export function StaffQueue({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  const settings = useQuery(consultSettingsQuery(communityId)).data;
  const onSale =
    useQuery(reportTypesQuery(communityId)).data?.filter(({ archivedAt }) => !archivedAt).length ?? 0;
  const share = useShareItem(communityId);
  const go = (page: string) => () => router.push(consultHref(communityId, page));
  return (
    <Screen
      bar={
        <SubTop
          title={words.queue}
          onBack={() => goBack(router, toHref('/(app)/(tabs)/community'))}
          right={
            share && isShareable('consult', settings?.enabled) && settings ? (
              <TopButton
                kitIcon="shareArrow"
                label={words.share}
                onPress={() => {
                  const title = words.shareTitle(settings.creator.name);
                  void share({ slug: 'consult', id: communityId, title });
                }}
              />
            ) : null
          }
        />
      }
    >
      <Together due skeleton={<SkeletonList />}>
        <Stack style={styles.body}>
          <AvailableCard communityId={communityId} />
          <LiveChats communityId={communityId} />
          <LeftRequests communityId={communityId} />
          <BookedCalls communityId={communityId} />
          <RowsCard>
            <ToWriteRow communityId={communityId} />
            <InRow icon="settings" title={words.rates} onPress={go('rates')} />
            <InRow
              icon="cal"
              title={words.bookings}
              onPress={() => router.push(toHref(`/community/${communityId}/events/manage/bookings`))}
            />
            <InRow
              icon="receipt"
              title={words.written}
              meta={onSale > 0 ? words.onSale(onSale) : null}
              onPress={go('reports')}
            />
            <InRow icon="clock" title={words.history} onPress={go('history')} />
            <InRow icon="star" title={words.ratings} onPress={go('ratings')} />
          </RowsCard>
        </Stack>
      </Together>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
