import { maybeCompleteAuthSession, openAuthSessionAsync } from 'expo-web-browser';

/** Opens a page of another service over the app, until it comes back to `returnUrl` or the person closes it. */
export async function openAuthSession(url: string, returnUrl: string) {
  try {
    const { type } = await openAuthSessionAsync(url, returnUrl);
    return type === 'success' ? 'returned' : 'cancelled';
  } catch (error) {
    // A browser opens windows only shortly after a press.
    if (error instanceof Error && 'code' in error && error.code === 'ERR_WEB_BROWSER_BLOCKED')
      return 'blocked';
    throw error;
  }
}

/** For the page that such a visit comes back to. */
export const completeAuthSession = () => void maybeCompleteAuthSession();
