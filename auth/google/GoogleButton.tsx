/*
 * Runs Google sign-in behind a button and hands the caller either an id token or the kind of
 * error, while the caller decides when the button is busy.
 */
import { GoogleUnavailableError, googleIdToken, startGoogleRedirect } from '@/device/googleSignIn';

import { carriedIntent } from './carriedIntent';
import { GoogleFace } from './GoogleFace';

export type GoogleErrorKind = 'unavailable' | 'failed';

interface GoogleButtonProps {
  title: string;
  busy: boolean;
  onToken: (idToken: string) => void;
  onError: (kind: GoogleErrorKind) => void;
}

/** Asks Google who this person is. Backing out leaves everything as it was. */
export function GoogleButton({ title, busy, onToken, onError }: GoogleButtonProps) {
  const ask = async () => {
    try {
      // When the redirect has taken over, there is no token to wait for here.
      if (await startGoogleRedirect(carriedIntent())) return;
      const idToken = await googleIdToken();
      // Without a token neither callback runs, so the caller sees no error.
      if (idToken) onToken(idToken);
    } catch (error) {
      onError(error instanceof GoogleUnavailableError ? 'unavailable' : 'failed');
    }
  };
  return <GoogleFace title={title} busy={busy} onPress={() => void ask()} />;
}
