import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { TextField } from '@/kit/fields/TextField';
import { useTheme } from '@/kit/theme/useTheme';

import { sendCode } from '../code/useCodeChallenge';
import { GoogleSignIn } from '../google/GoogleSignIn';
import { useStartIntent } from '../landing/useStartIntent';
import { entryRoute } from '../links/entryRoute';
import { AudiencePick } from '../page/AudiencePick';
import { AuthFootLine } from '../page/AuthFootLine';
import { AuthError } from '../page/AuthError';
import { AuthPage } from '../page/AuthPage';
import { AuthTerms } from '../page/AuthTerms';
import { useHintsShown } from '../page/useHintsShown';
import { NewPasswordField } from '../password/NewPasswordField';
import { passwordChecks, signUpReady } from '../password/passwordRules';
import { useSignUpDraft } from '../password/useSignUpDraft';
import { PhoneField } from '../phone/PhoneField';
import { type PhoneEntry, usePhoneEntry } from '../phone/usePhoneEntry';
import { LinkedCommunityCard } from '../start/LinkedCommunityCard';
import { useLinkedCommunity } from '../start/useLinkedCommunity';
import { useSignInContext, wantedAt } from './useSignInContext';

/** A new account: who the person is, and where the code goes that proves it. */
export function SignUpScreen() {
  const router = useRouter();
  const { account, newLookMe, shell } = useStrings();
  const community = useLinkedCommunity();
  // Whoever comes for one thing goes on to it, whichever kind of account this is.
  const waiting = useSignInContext();
  const [isLed] = useState(() => wantedAt(entryRoute()) !== null);
  const { creator, setCreator } = useStartIntent();
  const phone = usePhoneEntry();
  const [name, setName] = useState(() => useSignUpDraft.getState().name);
  const [password, setPassword] = useState('');
  return (
    <AuthPage
      onBack={() => (router.canGoBack() ? router.back() : router.replace('/start'))}
      title={account.createTitle}
      titleAccent={newLookMe.createAccent}
      subtitle={
        community
          ? shell.auth.joinSub(community.creator)
          : waiting
            ? account.createToSee(waiting.name)
            : account.createPurpose
      }
      after={
        <AuthFootLine
          lead={account.haveOne}
          action={account.signIn}
          onPress={() => router.push('/sign-in')}
        />
      }
      foot={<AuthTerms />}
    >
      {community ? (
        <LinkedCommunityCard community={community} />
      ) : isLed ? null : (
        <AudiencePick
          value={creator ? 'creator' : 'fan'}
          onChange={(audience) => setCreator(audience === 'creator')}
        />
      )}
      <View>
        <GoogleSignIn />
        <SignUpForm
          knownBy={community?.knowsNumbers ? firstName(community.creator) : undefined}
          phone={phone}
          name={name}
          setName={setName}
          password={password}
          setPassword={setPassword}
        />
      </View>
    </AuthPage>
  );
}

interface SignUpFormProps {
  /** Who has a list of the numbers that have paid elsewhere. */
  knownBy?: string;
  phone: PhoneEntry;
  name: string;
  setName: (name: string) => void;
  password: string;
  setPassword: (password: string) => void;
}

/** What is typed is the page's: turning a phone draws this anew. */
function SignUpForm({ knownBy, phone, name, setName, password, setPassword }: SignUpFormProps) {
  const router = useRouter();
  const { c } = useTheme();
  const { account, password: passwordTexts, signIn } = useStrings();
  const hints = useHintsShown();
  const phoneField = useRef<TextInputInstance>(null);
  const passwordField = useRef<TextInputInstance>(null);
  const { national } = phone.field.value;
  const ready = signUpReady(name, phone.filled && passwordChecks(password, national).notPhone, password);

  const { mutate, isPending, error } = useMutation({
    mutationFn: async () => {
      const number = await phone.check();
      if (!number) return;
      await sendCode(number, 'signUp');
      useSignUpDraft.getState().set(name, password);
      router.push('/verify');
    },
  });
  const hint = (missing: boolean, text: string) => (hints && missing ? text : null);
  return (
    <View style={styles.form}>
      <TextField
        label={account.name}
        placeholder={account.namePlaceholder}
        value={name}
        onChangeText={setName}
        error={hint(!name.trim(), account.nameNeeded)}
        autoComplete="name"
        textContentType="name"
        autoCapitalize="words"
        maxLength={80}
        leading={<KitIcon name="user" size={18} color={c.ink3} />}
        returnKeyType="next"
        onSubmitEditing={() => phoneField.current?.focus()}
      />
      <PhoneField
        {...phone.field}
        ref={phoneField}
        error={phone.field.error ?? hint(!phone.filled, signIn.phoneBad)}
        hint={knownBy ? signIn.phoneKnown(knownBy) : signIn.phoneHint}
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <NewPasswordField
        ref={passwordField}
        label={signIn.password}
        value={password}
        onChangeText={setPassword}
        error={hint(password.length < 8, passwordTexts.minChars)}
        phone={national}
        returnKeyType="go"
        onSubmitEditing={() => ready && mutate()}
      />
      <AuthError error={error} />
      <Button tall title={account.create} loading={isPending} disabled={!ready} onPress={() => mutate()} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 16 } });
