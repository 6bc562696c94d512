import { maybeCompleteAuthSession, openAuthSessionAsync } from 'expo-web-browser';

/** Opens a page of another service over the app, until it comes back to `returnUrl` or the person closes it. */
export async function openAuthSession(url: string, returnUrl: string): Promise<'returned' | 'cancelled'> {
  const { type } = await openAuthSessionAsync(url, returnUrl);
  return type === 'success' ? 'returned' : 'cancelled';
}

/** For the page that such a visit comes back to. */
export const completeAuthSession = () => void maybeCompleteAuthSession();
