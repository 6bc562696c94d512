/*
 * Checks the code sent to a phone for signing up, signing in or resetting a password, and takes
 * the person on from there. `VerifyScreen` finds the challenge, and `Verify` follows the store
 * from then on, so a resent code is checked against its own challenge. `verifyCode` does the
 * check, then `land` moves on with its result. In a reset the new password is typed on the same
 * page and goes along with the code.
 */
import { Redirect, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useLanded } from '../landing/useLanded';
import { AuthPage } from '../page/AuthPage';
import { AuthQuietLink } from '../page/AuthQuietLink';
import { LostNumberLink } from '../password/LostNumberLink';
import { NewPasswordField } from '../password/NewPasswordField';
import { passwordChecks, resetReady } from '../password/passwordRules';
import { useSignUpDraft } from '../password/useSignUpDraft';
import { useWrittenPhone } from '../phone/useWrittenPhone';
import { CodeCells } from './CodeCells';
import { codeErrorText, isBadCode } from './codeErrorText';
import { codeSentTime } from './codeSentTime';
import { keepWayIn, resumeWayIn } from './keptWayIn';
import { ResendLine } from './ResendLine';
import { type CodeChallenge, resendCode, useCodeChallenge } from './useCodeChallenge';
import { useFocusAfterPush } from './useFocusAfterPush';
import { verifyCode } from './verifyCode';

/** Takes the code that a phone was sent. Who comes here without one begins anew. */
export function VerifyScreen() {
  // Read once, on mounting: if the store is emptied later, the page is not swapped for the
  // redirect in the middle of landing.
  const [challenge] = useState(() => useCodeChallenge.getState().challenge ?? resumeWayIn());
  return challenge ? <Verify first={challenge} /> : <Redirect href="/start" />;
}

function Verify({ first }: { first: CodeChallenge }) {
  const router = useRouter();
  const land = useLanded();
  const { c } = useTheme();
  const strings = useStrings();
  const { otp, account, newLookMe, password: passwordTexts } = strings;
  const sent = useCodeChallenge((state) => state.challenge);
  // The store wins, as it can hold a newer challenge; `first` serves while the store has none.
  const challenge = sent ?? first;
  useEffect(() => {
    if (sent) keepWayIn(sent);
  }, [sent]);
  const boxes = useRef<(TextInputInstance | null)[]>([]);
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  // Null until a refusal reports a count, which is not the same as 0, when no tries remain.
  const [triesLeft, setTriesLeft] = useState<number | null>(null);
  const { phone, purpose, challengeId, resendSeconds } = challenge;
  const written = useWrittenPhone(phone);
  const resets = purpose === 'reset';
  useFocusAfterPush(() => boxes.current[0]?.focus());

  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: (given: string) =>
      verifyCode({
        challengeId,
        code: given,
        password: resets ? password : undefined,
        onRefused: setTriesLeft,
      }),
    // The order matters: the toast is chosen first, the draft is filled before `land` can show a
    // page that needs it, and the dialog comes after landing so that it stands over the new page.
    onSuccess: async ({ landing, saved, replaced, nameBefore }) => {
      if (!saved) showToast(account.passwordNotSaved);
      else if (replaced && !resets && !nameBefore) showToast(account.hadAccount);
      // A number without an account has made one: its password is typed, its person has no name yet.
      const isNameless = resets && saved && !landing.account.displayName;
      // Hands the typed password on to the sign-up draft, so that it is still there when the name
      // is asked for.
      if (isNameless) useSignUpDraft.getState().set('', password);
      // The second argument is true only in a reset, when the password was not saved or the
      // account has no name yet.
      await land(landing, resets && (!saved || isNameless));
      if (nameBefore)
        showDialog({
          title: account.takenOverTitle,
          message: account.takenOver(nameBefore, landing.account.displayName),
          buttons: [{ label: account.gotIt }],
        });
    },
    onError: (refusal) => {
      // A wrong or expired code is cleared for a new one; after another failure it stays for a
      // second try. A password typed in a reset stays either way.
      if (isBadCode(refusal)) setCode('');
      boxes.current[0]?.focus();
    },
  });

  const type = (next: string) => {
    // Set before anything is sent, so the cells show the last digit while the check runs.
    setCode(next);
    if (error) reset();
    // A whole code needs no button. A new password does: it may still be on its way.
    if (!resets && next.length === 6 && next !== code) mutate(next);
  };
  const sendAgain = async () => {
    // Everything below waits for this: if no new code goes out, the typed one, its error and the
    // count of tries stay as they are.
    await resendCode(challenge);
    setCode('');
    setTriesLeft(null);
    reset();
    boxes.current[0]?.focus();
  };
  // A reset needs the password to pass its rules too, and it must not be the phone number.
  // Otherwise six digits are enough.
  const ready = resets
    ? resetReady(code, password) && passwordChecks(password, phone).notPhone
    : code.length === 6;
  // The last try is gone: only a new code helps, whatever is typed.
  const isUsedUp = triesLeft === 0;
  // Null without an error, and that is what brings back the line with the sending time and the
  // plain cells. With 0 tries left the used-up text replaces the error's own; with 2 left, the
  // count follows on a second line.
  const message = error && (isUsedUp ? otp.usedUp : codeErrorText(error, strings));
  return (
    <AuthPage
      inline
      onBack={() => (router.canGoBack() ? router.back() : router.replace('/start'))}
      title={otp.title}
      titleAccent={newLookMe.checkAccent}
      subtitle={otp.sentTo(written)}
      actions={
        <Button
          tall
          title={resets ? passwordTexts.save : otp.verify}
          loading={isPending}
          disabled={!ready}
          onPress={() => mutate(code)}
        />
      }
      after={
        <>
          <ResendLine seconds={resendSeconds} resend={sendAgain} />
          <AuthQuietLink align="center" title={otp.changeNumber} onPress={() => router.back()} />
          {purpose === 'signUp' ? null : <LostNumberLink />}
        </>
      }
    >
      <View style={styles.code}>
        <CodeCells code={code} onChange={type} boxes={boxes} error={message !== null} />
        {message ? (
          <Text role="alert" style={[typeStyle('meta'), { color: c.danger }]}>
            {[message, triesLeft ? otp.triesLeft(triesLeft) : null].filter(Boolean).join('\n')}
          </Text>
        ) : (
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{otp.sentAt(codeSentTime())}</Text>
        )}
      </View>
      {resets ? <NewPasswordField value={password} onChangeText={setPassword} phone={phone} /> : null}
    </AuthPage>
  );
}

const styles = StyleSheet.create({ code: { gap: 10 } });
