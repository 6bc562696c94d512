import { useAuth } from '@/core/session/useAuth';

import { aiFlagsOf } from '../ai/aiFlagsOf';
import { useMyAi } from '../ai/useMyAi';
import type { PostLanguage } from './readerLanguage';

/** The language that posts are translated into, or null while nobody may have them translated. */
export function useReaderLanguage(): PostLanguage | null {
  const locale = useAuth(({ session }) => session?.account.locale);
  const ai = useMyAi();
  if (!aiFlagsOf(ai).on('translate') || ai?.prefs?.translate === false) return null;
  return locale === 'hi' ? 'hi' : 'en';
}
