/*
 * Lays out the staff's consult page: availability first, then live chats, left requests, booked
 * calls and the links to everything else. The sections receive just the community id from here and
 * share no state through this component. The one query made here is for the consult settings,
 * which decide whether the top bar offers a share button and supply the name in the shared title.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Together } from '@/core/paint/Together';
import { consultSettingsQuery } from '@/core/queries/consults';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { TopButton } from '@/kit/buttons/TopButton';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { AvailableCard } from './AvailableCard';
import { BookedCalls } from './BookedCalls';
import { LeftRequests } from './LeftRequests';
import { LiveChats } from './LiveChats';
import { StaffPlaces } from './StaffPlaces';

/** Who waits for the team of a community, and the way to all else about its consults. */
export function StaffQueue({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  // Undefined until the settings arrive, so the share button is absent at first and appears later.
  const settings = useQuery(consultSettingsQuery(communityId)).data;
  const share = useShareItem(communityId);
  // The share button needs three things: a share function, settings that isShareable accepts, and
  // the settings object itself. The last check also lets the press handler read the creator's name
  // without a null test.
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
                  // The promise is dropped on purpose with void, as the press handler has nothing
                  // to do after it.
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
          <StaffPlaces communityId={communityId} settings="rates" />
        </Stack>
      </Together>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
