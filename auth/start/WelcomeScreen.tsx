import { type Href, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';

import { landingPath, TABS, WELCOME } from '../landing/signInDestination';
import { useStartIntent } from '../landing/useStartIntent';
import { useWelcomeSkip } from '../landing/useWelcomeSkip';
import { AuthHeading } from '../page/AuthHeading';
import { AuthPage } from '../page/AuthPage';
import { AuthQuietLink } from '../page/AuthQuietLink';
import { HouseInRoom } from '../page/HouseInRoom';
import { useWideWindow } from '../page/wideAuth';
import { PickCard } from './PickCard';

/** Greets a new person and asks where they want to begin; what they came for stands first. */
export function WelcomeScreen() {
  const router = useRouter();
  const { authCalm } = useStrings();
  const wide = useWideWindow();
  const name = useAuth((auth) => auth.session?.account.displayName) ?? '';
  const { creator, setCreator } = useStartIntent();
  const begin = (asCreator: boolean) => {
    setCreator(asCreator);
    router.replace(landingPath(WELCOME, asCreator) as Href);
  };
  const look = () => {
    useWelcomeSkip.getState().skip();
    router.replace(TABS as Href);
  };
  const join = (
    <PickCard
      key="join"
      solid={!creator}
      icon="users"
      title={authCalm.joinTitle}
      line={authCalm.joinLine}
      onPress={() => begin(false)}
    />
  );
  const create = (
    <PickCard
      key="create"
      solid={creator}
      icon="flag"
      title={authCalm.createTitle}
      line={authCalm.createLine}
      onPress={() => begin(true)}
    />
  );
  const greeting = { title: authCalm.welcomeTitle(firstName(name)), purpose: authCalm.welcomeLine };
  return (
    <AuthPage
      plainTop
      language={false}
      title={wide ? greeting.title : undefined}
      subtitle={greeting.purpose}
      after={<AuthQuietLink align="center" title={authCalm.lookAround} onPress={look} />}
    >
      {wide ? null : (
        <>
          <HouseInRoom rest={480} />
          <AuthHeading {...greeting} />
        </>
      )}
      <View style={styles.choices}>{creator ? [create, join] : [join, create]}</View>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  choices: { gap: 12, paddingTop: 8 },
});
