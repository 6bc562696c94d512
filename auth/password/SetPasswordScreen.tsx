import { type Href, useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { FRESH_MS } from '@/contract/agreed/waits';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';

import { codeErrorText, isBadCode } from '../code/codeErrorText';
import { endKeyOf } from '../deviceKey/quickSignIn';
import { ownRoute } from '../landing/ownRoute';
import { TABS } from '../landing/signInDestination';
import { useSignInAnew } from '../landing/useSignInAnew';
import { AuthError } from '../page/AuthError';
import { AuthNote } from '../page/AuthNote';
import { AuthPage } from '../page/AuthPage';
import { AuthQuietLink } from '../page/AuthQuietLink';
import { useHintsShown } from '../page/useHintsShown';
import { useWrittenPhone } from '../phone/useWrittenPhone';
import { CodeInstead } from './CodeInstead';
import { ForgottenLink } from './ForgottenLink';
import { NewPasswordField } from './NewPasswordField';
import { PasswordField } from './PasswordField';
import { LEAST_LENGTH, passwordChecks } from './passwordRules';
import { useSignUpDraft } from './useSignUpDraft';

/** Gives an account its password, or another one, then shows the page that the person was on the way to. */
export function SetPasswordScreen() {
  const router = useRouter();
  const { next, reset, code: sentCode } = useLocalSearchParams<Record<'next' | 'reset' | 'code', string>>();
  const { password: texts, newLookMe } = useStrings();
  const session = useAuth((auth) => auth.session);
  const account = session?.account;
  const route = ownRoute(next, TABS);
  // Whoever pressed "Password" on a page goes back to that page, not on to a second one like it.
  const goOn = () => (router.canGoBack() ? router.dismissTo(route as Href) : router.replace(route as Href));
  // Without a password or Google nobody could come back to this account, and without a name nobody would know them.
  const mayWait = Boolean(account?.displayName && (account.hasPassword || account.google));
  // What was typed to sign up could not be saved: it is tried again as it stands.
  const [draft] = useState(() => useSignUpDraft.getState());
  const [password, setPassword] = useState(draft.password);
  const [name, setName] = useState(draft.name);
  const [current, setCurrent] = useState('');
  // Who came with a code alone has never said who they are.
  const [isNameless] = useState(() => !draft.name && !account?.displayName);
  // The name may be what could not be saved. A reload on the way has kept it alone.
  const isSigningUp = draft.password !== '' || !account?.hasPassword;
  const [asksName] = useState(() => !account?.displayName || (isSigningUp && draft.name !== ''));
  // Whoever has just signed in has shown that it is them, maybe as they forgot the password.
  const [asksCurrent, setAsksCurrent] = useState(
    () =>
      !!account?.hasPassword &&
      !reset &&
      !draft.password &&
      Date.now() - (session?.signedInAt ?? 0) >= FRESH_MS,
  );
  // What was guessed until then is no code.
  const [codeFor, setCodeFor] = useState(sentCode);
  if (codeFor !== sentCode) {
    setCodeFor(sentCode);
    setCurrent('');
  }
  return (
    <AuthPage
      inline
      plainTop
      language={false}
      title={reset && !isNameless ? texts.resetTitle : texts.setTitle}
      titleAccent={newLookMe.resetAccent}
      subtitle={account?.hasPassword ? texts.changePurpose : texts.setPurpose}
      after={mayWait ? <AuthQuietLink align="center" title={texts.skip} onPress={goOn} /> : null}
    >
      {isNameless && account?.phone ? <NewAccountNote phone={account.phone} next={route} /> : null}
      <PasswordForm
        phone={account?.phone ?? undefined}
        draft={draft}
        asksName={asksName}
        name={name}
        setName={setName}
        password={password}
        setPassword={setPassword}
        current={asksCurrent || sentCode ? current : null}
        challengeId={sentCode}
        setCurrent={setCurrent}
        onProofNeeded={() => setAsksCurrent(true)}
        onSaved={goOn}
      />
    </AuthPage>
  );
}

/** A code to an old number, or to a mistyped one, has opened an account that nobody wanted. */
function NewAccountNote({ phone, next }: { phone: string; next: string }) {
  const texts = useStrings().password;
  const written = useWrittenPhone(phone);
  const signInAnew = useSignInAnew();
  const { mutate } = useMutation({ mutationFn: () => signInAnew(next) });
  return (
    <AuthNote
      title={texts.noAccount(written)}
      body={texts.newNumber}
      action={texts.anotherNumber}
      onAction={() => mutate()}
    />
  );
}

interface PasswordFormProps {
  phone?: string;
  draft: { name: string; password: string };
  asksName: boolean;
  name: string;
  setName: (name: string) => void;
  password: string;
  setPassword: (password: string) => void;
  /** The password until now, where it has to be shown first; else null. */
  current: string | null;
  setCurrent: (current: string) => void;
  /** Of the code that is typed in its place. */
  challengeId?: string;
  onProofNeeded: () => void;
  onSaved: () => void;
}

/** What is typed is the page's: turning a phone draws this anew. */
function PasswordForm(props: PasswordFormProps) {
  const { phone, draft, asksName, name, setName, password, setPassword, current, setCurrent } = props;
  const { challengeId } = props;
  const strings = useStrings();
  const { account, password: texts, phoneSelf } = strings;
  const hints = useHintsShown();
  const isGood = password.length >= LEAST_LENGTH && passwordChecks(password, phone).notPhone;
  const isProven = challengeId ? current?.length === 6 : current !== '';
  const ready = isGood && isProven && !(asksName && !name.trim());
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: async () => {
      const displayName = name.trim();
      if (asksName)
        useAuth.getState().setAccount(await answerOf(api.PATCH('/v1/me', { body: { displayName } })));
      // It may be saved already: whoever takes long over their name has to prove it by then.
      const proof = challengeId
        ? { byCode: { challengeId, code: current ?? '' } }
        : { current: current || draft.password || undefined };
      const body = { password, ...proof };
      const saved = await answerOf(api.PUT('/v1/me/password', { body }));
      await endKeyOf(saved.id);
      return saved;
    },
    onSuccess: (saved) => {
      useSignUpDraft.getState().take();
      useAuth.getState().setAccount(saved);
      showToast(texts.saved, { icon: 'check', tone: 'done' });
      props.onSaved();
    },
    onError: (refusal) => {
      if (refusal instanceof ApiError && refusal.code === 'password.current_wrong') props.onProofNeeded();
      if (challengeId && isBadCode(refusal)) setCurrent('');
    },
  });
  const code = error instanceof ApiError ? error.code : '';
  const wrongs = { 'password.current_wrong': phoneSelf.wrongPassword, 'auth.locked': phoneSelf.locked };
  const wrong = current === null ? undefined : wrongs[code as keyof typeof wrongs];
  const codeProblem = challengeId && code.startsWith('otp.') && error ? codeErrorText(error, strings) : null;
  return (
    <>
      {asksName ? (
        <TextField
          label={account.name}
          placeholder={account.namePlaceholder}
          value={name}
          onChangeText={setName}
          error={hints && !name.trim() ? account.nameNeeded : null}
          autoComplete="name"
          textContentType="name"
          autoCapitalize="words"
          maxLength={80}
        />
      ) : null}
      {current === null ? null : challengeId && phone ? (
        <CodeInstead
          phone={phone}
          code={current}
          onChange={(typed) => {
            setCurrent(typed);
            if (typed) reset();
          }}
          error={codeProblem}
        />
      ) : (
        <View style={{ gap: 8 }}>
          <PasswordField
            label={texts.currentPassword}
            value={current}
            onChangeText={(typed) => {
              setCurrent(typed);
              if (wrong) reset();
            }}
            error={current ? wrong : null}
            autoComplete="current-password"
            textContentType="password"
          />
          <ForgottenLink />
        </View>
      )}
      <NewPasswordField
        value={password}
        onChangeText={setPassword}
        phone={phone}
        error={hints && password.length < LEAST_LENGTH ? texts.minChars : null}
        returnKeyType="go"
        onSubmitEditing={() => ready && mutate()}
      />
      <AuthError error={wrong || codeProblem ? null : error} />
      <Button tall title={texts.save} loading={isPending} disabled={!ready} onPress={() => mutate()} />
    </>
  );
}
