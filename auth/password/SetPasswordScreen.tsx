import { type Href, useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';

import { endKeyOf } from '../deviceKey/quickSignIn';
import { ownRoute } from '../landing/ownRoute';
import { TABS } from '../landing/signInDestination';
import { AuthError } from '../page/AuthError';
import { AuthPage } from '../page/AuthPage';
import { AuthQuietLink } from '../page/AuthQuietLink';
import { useHintsShown } from '../page/useHintsShown';
import { NewPasswordField } from './NewPasswordField';
import { LEAST_LENGTH } from './passwordRules';
import { useSignUpDraft } from './useSignUpDraft';

/** Gives an account its password, then shows the page that the person was on the way to. */
export function SetPasswordScreen() {
  const router = useRouter();
  const { next, reset } = useLocalSearchParams();
  const { password: texts, newLookMe } = useStrings();
  const account = useAuth((auth) => auth.session?.account);
  const goOn = () => router.replace(ownRoute(next, TABS) as Href);
  // Without a password or Google nobody could come back to this account, and without a name nobody would know them.
  const mayWait = Boolean(account?.displayName && (account.hasPassword || account.google));
  // What was typed to sign up could not be saved: it is tried again as it stands.
  const [draft] = useState(() => useSignUpDraft.getState());
  const [password, setPassword] = useState(draft.password);
  const [name, setName] = useState(draft.name);
  return (
    <AuthPage
      inline
      plainTop
      language={false}
      title={reset ? texts.resetTitle : texts.setTitle}
      titleAccent={newLookMe.resetAccent}
      subtitle={texts.setPurpose}
      after={mayWait ? <AuthQuietLink align="center" title={texts.skip} onPress={goOn} /> : null}
    >
      <PasswordForm
        phone={account?.phone ?? undefined}
        draft={draft}
        name={name}
        setName={setName}
        password={password}
        setPassword={setPassword}
        onSaved={goOn}
      />
    </AuthPage>
  );
}

interface PasswordFormProps {
  phone?: string;
  draft: { name: string; password: string };
  name: string;
  setName: (name: string) => void;
  password: string;
  setPassword: (password: string) => void;
  onSaved: () => void;
}

/** What is typed is the page's: turning a phone draws this anew. */
function PasswordForm({ phone, draft, name, setName, password, setPassword, onSaved }: PasswordFormProps) {
  const { account, password: texts } = useStrings();
  const hints = useHintsShown();
  // Who came with a code alone has never said who they are.
  const [isNameless] = useState(() => !draft.name && !useAuth.getState().session?.account.displayName);
  const ready = password.length >= LEAST_LENGTH && !(isNameless && !name.trim());
  const { mutate, isPending, error } = useMutation({
    mutationFn: async () => {
      const displayName = name.trim();
      // A reload on the way has kept the name alone.
      const isSigningUp = draft.password !== '' || !useAuth.getState().session?.account.hasPassword;
      if ((isSigningUp || isNameless) && displayName)
        useAuth.getState().setAccount(await answerOf(api.PATCH('/v1/me', { body: { displayName } })));
      // It may be saved already: whoever takes long over their name has to prove it by then.
      const body = { password, current: draft.password || undefined };
      const saved = await answerOf(api.PUT('/v1/me/password', { body }));
      await endKeyOf(saved.id);
      return saved;
    },
    onSuccess: (saved) => {
      useSignUpDraft.getState().take();
      useAuth.getState().setAccount(saved);
      showToast(texts.saved, { icon: 'check', tone: 'done' });
      onSaved();
    },
  });
  return (
    <>
      {isNameless ? (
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
      <NewPasswordField
        value={password}
        onChangeText={setPassword}
        phone={phone}
        error={hints && password.length < LEAST_LENGTH ? texts.minChars : null}
        returnKeyType="go"
        onSubmitEditing={() => ready && mutate()}
      />
      <AuthError error={error} />
      <Button tall title={texts.save} loading={isPending} disabled={!ready} onPress={() => mutate()} />
    </>
  );
}
