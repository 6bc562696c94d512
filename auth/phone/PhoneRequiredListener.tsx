import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { usePhoneRequired } from '@/core/session/sessionNotices';

import { addPhoneHref } from './usePhoneGate';

/** Opens the page that adds a phone number when a feature finds that it needs one. */
export function PhoneRequiredListener() {
  const router = useRouter();
  const { need, clear } = usePhoneRequired();
  useEffect(() => {
    if (!need) return;
    clear();
    router.push(addPhoneHref(need));
  }, [need, clear, router]);
  return null;
}
