/*
 * Shows one community's public page inside a screen with a back bar. One query feeds it: with
 * data, AboutBody draws the page; without, ListState takes the query and the skeleton. Bar and
 * content share the same maximum width, so their edges line up on a wide window.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { Together } from '@/core/paint/Together';
import { Screen } from '@/kit/page/Screen';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { pageX } from '@/kit/theme/sizes';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { ABOUT_MAX, AboutBody } from './AboutBody';

export function AboutPage({ communityId }: { communityId: string }) {
  const { title } = useStrings().communityAbout;
  const query = useQuery(publicCommunityQuery(communityId));
  const page = query.data;
  // My own list of communities may already hold the name while the page still loads, so the bar
  // can have its subtitle early. A visitor's subtitle waits for the page.
  const name = useMine(communityId)?.name ?? page?.name;
  const onBack = usePaneBack();
  const skeleton = <SkeletonDetail />;
  return (
    <Screen
      wide
      style={styles.column}
      bar={
        <View style={styles.column}>
          <SubTop title={title} subtitle={name} onBack={onBack} maxWidth={WIDTH} />
        </View>
      }
    >
      {page ? (
        <Together due skeleton={<View style={styles.state}>{skeleton}</View>}>
          <AboutBody page={page} />
        </Together>
      ) : (
        <View style={styles.state}>
          <ListState query={query} skeleton={skeleton} />
        </View>
      )}
    </Screen>
  );
}

/**
 * Adds pageX twice, once for either side.
 */
const WIDTH = ABOUT_MAX + 2 * pageX;

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: WIDTH, alignSelf: 'center' },
  state: { paddingTop: 16 },
});
