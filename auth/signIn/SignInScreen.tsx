import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { QuickEntry } from '../deviceKey/QuickEntry';
import { quickSupported } from '../deviceKey/quickSignIn';
import { useQuickSignIn } from '../deviceKey/useQuickSignIn';
import { GoogleSignIn } from '../google/GoogleSignIn';
import { AuthFootLine } from '../page/AuthFootLine';
import { AuthNote } from '../page/AuthNote';
import { AuthPage } from '../page/AuthPage';
import { usePhoneEntry } from '../phone/usePhoneEntry';
import { QrPanel } from '../qr/QrPanel';
import { PasswordSignIn } from './PasswordSignIn';
import { SessionEndedNote } from './SessionEndedNote';
import { useSignInContext } from './useSignInContext';

/** Signs in who has an account: with the phone's own check where this phone knows them, else by typing. */
export function SignInScreen() {
  const card = useQuickSignIn((quick) => quick.card);
  const [typed, setTyped] = useState<{ why?: string } | null>(null);
  if (card && !typed && quickSupported())
    return <QuickEntry card={card} onAnotherWay={(why) => setTyped({ why })} />;
  return <TypedEntry why={typed?.why} />;
}

/**
 * `why`: what became of the way that this person took first. The number of whoever was signed in before stays out of it:
 * they may have signed out a phone that somebody else holds.
 */
function TypedEntry({ why }: { why?: string }) {
  const router = useRouter();
  const { signIn, newLookMe } = useStrings();
  const context = useSignInContext();
  const phone = usePhoneEntry();
  const [password, setPassword] = useState('');
  return (
    <AuthPage
      onBack={() => (router.canGoBack() ? router.back() : router.replace('/start'))}
      title={signIn.welcomeTitle}
      titleAccent={newLookMe.welcomeAccent}
      subtitle={context ? signIn.forItem(context.name, context.creator.displayName) : signIn.purpose}
      panel={<QrPanel />}
      foot={
        <AuthFootLine lead={signIn.newHere} action={signIn.create} onPress={() => router.push('/sign-up')} />
      }
    >
      {why ? <AuthNote title={why} /> : <SessionEndedNote />}
      <View>
        <GoogleSignIn />
        <PasswordSignIn phone={phone} password={password} setPassword={setPassword} />
      </View>
    </AuthPage>
  );
}
