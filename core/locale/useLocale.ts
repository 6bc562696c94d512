import { useAuth } from '@/core/session/useAuth';

import { localeOf } from './activeLocale';
import { useLocalePref } from './useLocalePref';

/** The language on screen. */
export function useLocale() {
  const account = useAuth((auth) => auth.session?.account.locale);
  const chosen = useLocalePref((pref) => pref.locale);
  return localeOf(account, chosen);
}
