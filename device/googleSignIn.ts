import { buildSettings } from './buildSettings';

/** What a browser brings back from Google's page: a ticket to sign in with, or what went wrong. */
export type GoogleReturn =
  | { ticket: string; binding?: string; carried?: string }
  | { error: string; carried?: string };

/** The phone has no Google Play services. */
export class GoogleUnavailableError extends Error {
  override name = 'GoogleUnavailableError';
}

type Package = typeof import('@react-native-google-signin/google-signin');

let loading: Promise<Package> | undefined;

const client = () =>
  (loading ??= import('@react-native-google-signin/google-signin').then((module) => {
    module.GoogleSignin.configure({
      webClientId: buildSettings.googleWebClientId,
      scopes: ['email', 'profile'],
    });
    return module;
  }));

let isAsking = false;

/** Google's word for who this person is; null when they backed out. `silent` first tries without a screen. */
export async function googleIdToken({ silent = false } = {}): Promise<string | null> {
  // Google's page takes a moment to come, and a second tap would take the answer from the first.
  if (isAsking) return null;
  isAsking = true;
  try {
    return await askGoogle(silent);
  } finally {
    isAsking = false;
  }
}

async function askGoogle(silent: boolean) {
  const { GoogleSignin, isErrorWithCode, statusCodes } = await client();
  try {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    if (silent) {
      const quiet = await GoogleSignin.signInSilently().catch(() => null);
      if (quiet?.type === 'success' && quiet.data.idToken) return quiet.data.idToken;
    }
    // Else it goes on with whoever was picked last, and asks nobody.
    await GoogleSignin.signOut().catch(() => undefined);
    const answer = await GoogleSignin.signIn();
    return answer.type === 'success' ? answer.data.idToken : null;
  } catch (error) {
    if (!isErrorWithCode(error)) throw error;
    if (error.code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE) throw new GoogleUnavailableError();
    if (error.code === statusCodes.SIGN_IN_CANCELLED || error.code === statusCodes.IN_PROGRESS) return null;
    throw error;
  }
}

/** Signs out of Google, if it was used since the app was opened. */
export async function forgetGoogleAccount() {
  if (!loading) return;
  const { GoogleSignin } = await loading;
  await GoogleSignin.signOut().catch(() => undefined);
}

/** Only browsers leave the app for Google's page. */
export const startGoogleRedirect = async (_carried?: string): Promise<boolean> => false;
export const takeGoogleReturn = (): GoogleReturn | null => null;
