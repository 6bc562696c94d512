/*
 * Takes a phone number, has a code sent to it and confirms that code, in two steps on one screen.
 * Whether a sent number is held decides the step: without one the number form shows, with one the
 * code form. The sent number and its challenge are also written to storage, so that the screen can
 * go on at the code after a restart. A confirmed code puts the new account into the session and
 * then leads on to `next`, or back.
 */
import { type Href, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { phoneNeedOf } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { goBack } from '@/shell/goBack';

import { CodeForm } from '../code/CodeForm';
import { ownRoute } from '../landing/ownRoute';
import { TABS } from '../landing/signInDestination';
import { useSignInAnew } from '../landing/useSignInAnew';
import { entryRoute } from '../links/entryRoute';
import { AuthError } from '../page/AuthError';
import { AuthFootLine } from '../page/AuthFootLine';
import { AuthPage } from '../page/AuthPage';
import { PhoneField } from './PhoneField';
import { usePhoneEntry } from './usePhoneEntry';
import { withNumber } from './phoneChange';
import { useWrittenPhone } from './useWrittenPhone';

/**
 * A number and the challenge the server opened for it; the code is confirmed against the
 * challenge, not against the number.
 */
interface Sent {
  phone: string;
  challengeId: string;
}

const send = async (phone: string): Promise<Sent> => ({
  phone,
  challengeId: (await answerOf(api.POST('/v1/me/phone', { body: { phone } }))).challengeId,
});

const KEPT_AS = `${OWN_WORDS.typed}add-phone`;
/**
 * A number stored at 12:00 is taken up again at 12:09, but no longer at 12:10.
 */
const KEPT_MS = 10 * 60_000;
const ignore = () => undefined;

/** The number that waits for its code, also after the phone has ended the app while its person read the SMS. */
function useSent() {
  const [sent, setSent] = useState<Sent | null>(null);
  useEffect(() => {
    const goOn = (text: string | null) => {
      // With nothing stored, the text 'null' is parsed and gives null; a text that cannot be
      // parsed ends in the catch below, and the number form stays.
      const kept = JSON.parse(text ?? 'null') as (Sent & { at: number }) | null;
      // Storage answers late, so a number sent in the meantime wins over the stored one.
      if (kept && Date.now() - kept.at < KEPT_MS) setSent((now) => now ?? kept);
    };
    ownWords.get(KEPT_AS).then(goOn).catch(ignore);
  }, []);
  // State changes at once and storage follows without being waited for; if it fails, only going on
  // after a restart is lost. Each call stamps the time anew, so a code sent again starts another
  // ten minutes, and null clears both places.
  const keep = (next: Sent | null) => {
    setSent(next);
    const kept = next && JSON.stringify({ ...next, at: Date.now() });
    (kept ? ownWords.set(KEPT_AS, kept) : ownWords.remove(KEPT_AS)).catch(ignore);
  };
  return [sent, keep] as const;
}

/** Gives an account its first phone number, then goes on with what needed it. */
export function AddPhoneScreen() {
  const router = useRouter();
  const params = useLocalSearchParams();
  const { addPhone, otp, newLookMe } = useStrings();
  const [sent, setSent] = useSent();
  const written = useWrittenPhone(sent?.phone);
  const why = phoneNeedOf(params.why);
  const next = ownRoute(params.next, null);
  // Whoever has paid nothing elsewhere needs no number to go on.
  const later = why === 'paid' && next ? () => router.replace(next as Href) : undefined;
  // Nothing is stored or shown before the server has accepted the code; a refusal is thrown to the
  // code form, with the challenge still held.
  const confirm = async ({ phone, challengeId }: Sent, code: string) => {
    const answer = answerOf(api.POST('/v1/me/phone/confirm', { body: { challengeId, code } }));
    const account = await withNumber(phone, answer);
    // Only storage is cleared here. Clearing the state too would bring the number form back for a
    // moment before the screen is left.
    ownWords.remove(KEPT_AS).catch(ignore);
    useAuth.getState().setAccount(account);
    showToast(addPhone.added, { icon: 'check', tone: 'done' });
    // Replacing takes this page out of the way, so that going back from `next` does not lead to it
    // again.
    if (next) router.replace(next as Href);
    else goBack(router);
  };
  if (!sent)
    return (
      <AuthPage
        language={false}
        panel={null}
        onBack={later ?? (() => goBack(router))}
        title={addPhone.title}
        titleAccent={addPhone.accent}
        subtitle={addPhone.why[why]}
      >
        <NumberForm onSent={setSent} next={next} />
        {later ? <Button variant="quiet" title={addPhone.later} onPress={later} /> : null}
      </AuthPage>
    );
  // The key makes React build a new page for the second step instead of carrying the first one's
  // state over.
  return (
    <AuthPage
      key="code"
      language={false}
      panel={null}
      onBack={() => setSent(null)}
      title={otp.title}
      titleAccent={newLookMe.checkAccent}
      subtitle={otp.sentTo(written)}
    >
      <CodeForm
        confirm={(code) => confirm(sent, code)}
        resend={async () => {
          const { challengeId } = sent;
          const resent = await answerOf(api.POST('/v1/auth/otp/resend', { body: { challengeId } }));
          // The answer brings the challenge that the next code belongs to, and `confirm` reads it
          // from this state; with the old one kept, the new code would be sent with the wrong
          // challenge.
          setSent({ ...sent, challengeId: resent.challengeId });
        }}
      />
    </AuthPage>
  );
}

/**
 * Sends the code and hands the number up, which moves the screen to its second step. If the number
 * already belongs to an account, the way to sign in to that one appears below the button.
 */
function NumberForm({ onSent, next }: { onSent: (sent: Sent) => void; next: string | null }) {
  const { account, addPhone } = useStrings();
  const phone = usePhoneEntry();
  const signInAnew = useSignInAnew();
  // After signing in they go to what needed the number, else to the route they entered by, else to
  // the tabs.
  const leave = useMutation({ mutationFn: () => signInAnew(next ?? entryRoute() ?? TABS) });
  const { mutate, isPending, error } = useMutation({
    mutationFn: async () => {
      // Without a number from the check nothing is sent, and the mutation ends with no error of
      // its own.
      const number = await phone.check();
      if (number) onSent(await send(number));
    },
  });
  return (
    <View style={styles.form}>
      <PhoneField {...phone.field} returnKeyType="send" onSubmitEditing={() => mutate()} />
      <AuthError error={error} />
      <Button
        tall
        title={addPhone.sendCode}
        loading={isPending}
        disabled={!phone.filled}
        onPress={() => mutate()}
      />
      {error instanceof ApiError && error.code === 'phone.taken' ? (
        // They have signed up before, and came with Google this time.
        <AuthFootLine lead={account.haveOne} action={account.signIn} onPress={() => leave.mutate()} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 16 } });
