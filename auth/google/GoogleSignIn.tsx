/*
 * Signs a person in with Google from either of two sources: an id token that the button hands
 * over, or a ticket found on coming back from Google's page. Both go through the same mutation, so
 * its pending and error state serve both. Nothing is drawn when the build has no Google web client
 * id, and in an in-app browser a card takes the place of the button.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { buildSettings } from '@/device/buildSettings';
import { inAppBrowser } from '@/device/links/inAppBrowser';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { cameFor, googleReturn } from './carriedIntent';
import { GoogleButton, type GoogleErrorKind } from './GoogleButton';
import { OpenOutsideCard } from './OpenOutsideCard';
import { useGoogleSignIn } from './useGoogleSignIn';

interface GoogleSignInProps {
  title?: string;
  /** Leads over to the phone number below. */
  or?: boolean;
}

/** Signing in with a Google account, where this build offers it. */
export const GoogleSignIn = (props: GoogleSignInProps) =>
  buildSettings.googleWebClientId ? <Block {...props} /> : null;

function Block({ title, or = true }: GoogleSignInProps) {
  const { c } = useTheme();
  const { google } = useStrings();
  const explain = useErrorText();
  const router = useRouter();
  const { mutate, isPending, error } = useGoogleSignIn();
  const [kind, setKind] = useState<GoogleErrorKind | null>(null);
  // Worked out once, in the state initialiser, so that later renders keep the same answer even if
  // cameFor would by then give another route.
  const [outside] = useState(() => inAppBrowser(cameFor()));

  // googleReturn hands its value out once. A second run of this effect gets null and stops here,
  // so the same ticket is not sent twice.
  useEffect(() => {
    const back = googleReturn();
    if (!back) return;
    // The router has read the address before it was cleaned, and would write it again.
    router.setParams({ googleTicket: undefined, googleError: undefined });
    // A cancelled return shows no message. Another error becomes 'failed', set in a microtask and
    // so after the effect has finished.
    if ('ticket' in back) mutate({ ticket: back.ticket, binding: back.binding });
    else if (back.error !== 'cancelled') queueMicrotask(() => setKind('failed'));
  }, [mutate, router]);

  // The button's own error comes before the request's error. That is why onToken clears kind
  // first: an old one would hide how the new request ended.
  const problem = kind ? google[kind] : error && explain(error);
  return (
    <View>
      {outside ? (
        <OpenOutsideCard {...outside} />
      ) : (
        <GoogleButton
          title={title ?? google.continue}
          busy={isPending}
          onError={setKind}
          onToken={(idToken) => {
            setKind(null);
            mutate({ idToken });
          }}
        />
      )}
      {problem ? (
        <Text role="alert" style={[typeStyle('meta'), styles.problem, { color: c.danger }]}>
          {problem}
        </Text>
      ) : null}
      {or ? <Text style={[typeStyle('label'), styles.or, { color: c.meta }]}>{google.orPhone}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  problem: { marginTop: 8, textAlign: 'center' },
  or: { marginTop: 14, marginBottom: 12, textAlign: 'center' },
});
