import { useIsFocused, useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { useSessionEnded } from '@/core/session/sessionNotices';
import { SkeletonCard } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useSeenDevice } from '@/shell/useSeenDevice';

import { useCreatorCard } from '../community/useCreatorCard';
import { useLanding } from '../landing/useLanding';
import { useStartIntent } from '../landing/useStartIntent';
import { chooseRoute } from '../links/entryRoute';
import { useAuthColours } from '../page/authColours';
import { AuthFootLine } from '../page/AuthFootLine';
import { AuthPage } from '../page/AuthPage';
import { AuthTerms } from '../page/AuthTerms';
import { HouseInRoom } from '../page/HouseInRoom';
import { StartTitle } from '../page/StartTitle';
import { useWideWindow } from '../page/wideAuth';
import { LinkedCommunityCard } from './LinkedCommunityCard';
import { PickCard } from './PickCard';
import { useLinkedCommunity } from './useLinkedCommunity';

/** As high as the card: the choices below keep their place. */
const CardComing = ({ handle }: { handle: string }) => (
  <SkeletonCard style={{ height: useCreatorCard(handle).cover ? 237 : 144 }} />
);
const LinkedPanel = lazyPart(async () => (await import('./LinkedPage')).LinkedPanel, CardComing);
const LinkedInside = lazyPart(async () => (await import('./LinkedPage')).LinkedInside);

/** The first page a person sees. Who has signed in here before is led on to the sign-in. */
export function StartScreen() {
  const router = useRouter();
  const navigation = useNavigation();
  const { authCalm, account } = useStrings();
  const { muted } = useAuthColours();
  const wide = useWideWindow();
  const { seen, bounced, load, bounce } = useSeenDevice();
  const { setCreator, setJoins } = useStartIntent();
  const community = useLinkedCommunity();

  useEffect(() => void load(), [load]);
  const inSight = useIsFocused();
  const ended = useSessionEnded((state) => state.ended?.at ?? null);
  // Once in each run, and once for each session that ended by itself: the sign-in says why.
  const isLedOn = bounced !== null && (ended === null || bounced.ended === ended);
  useEffect(() => {
    if (!seen || isLedOn || !inSight) return;
    bounce(ended);
    router.push('/sign-in');
  }, [seen, isLedOn, ended, inSight, bounce, router]);

  const [ownOne, setOwnOne] = useState<{ takeBack: () => void } | null>(null);
  const comeBack = useEffectEvent(() => {
    // The sign-in, too, passes by here on its way out.
    if (!ownOne || useLanding.getState().landing) return;
    ownOne.takeBack();
    setOwnOne(null);
  });
  useEffect(() => navigation.addListener('focus', () => comeBack()), [navigation]);

  const begin = (creator: boolean) => {
    setCreator(creator);
    setJoins((!creator && community?.handle) || null);
    // Who starts a community of their own has only looked at somebody's invite; coming back here, they still have it.
    if (creator) setOwnOne({ takeBack: chooseRoute('/') });
    router.push('/sign-up');
  };
  const slogan = wide ? null : (
    <View style={styles.hero}>
      {community?.handle ? null : <HouseInRoom rest={community ? 660 : 545} />}
      <View style={styles.title}>
        <StartTitle />
        <Text style={[styles.lead, { color: muted }]}>{authCalm.startLead}</Text>
      </View>
    </View>
  );
  return (
    <AuthPage
      brand
      title={wide ? authCalm.startAsk : undefined}
      subtitle={wide ? authCalm.startLead : undefined}
      foot={<AuthTerms />}
      after={
        <AuthFootLine
          lead={account.haveOne}
          action={account.signIn}
          onPress={() => router.push('/sign-in')}
        />
      }
    >
      {community?.handle ? null : slogan}
      {community?.handle ? (
        <LinkedPanel handle={community.handle} />
      ) : (
        community && <LinkedCommunityCard community={community} onPress={() => begin(false)} />
      )}
      <View style={styles.choices}>
        {wide ? null : (
          <Text role="heading" aria-level={2} style={styles.ask}>
            {authCalm.startAsk}
          </Text>
        )}
        <PickCard
          solid
          icon="users"
          title={community ? authCalm.joinOne(community.name) : authCalm.joinTitle}
          line={authCalm.joinLine}
          onPress={() => begin(false)}
        />
        <PickCard
          icon="flag"
          title={authCalm.createTitle}
          line={authCalm.createLine}
          onPress={() => begin(true)}
        />
      </View>
      {community?.handle ? <LinkedInside handle={community.handle} /> : null}
      {community?.handle ? slogan : null}
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  hero: { gap: 24 },
  title: { gap: 10, maxWidth: 300 },
  lead: { fontSize: 16, lineHeight: 23 },
  choices: { gap: 12 },
  ask: { fontFamily: font.rn.bold, fontSize: 17, lineHeight: 22, letterSpacing: 0 },
});
