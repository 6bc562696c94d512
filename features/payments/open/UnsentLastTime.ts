import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import type { Verdict } from '../Checkout';
import { followPayment } from './followPayment';
import { USUALLY_ARRIVES_MS } from './useOpenPayment';
import { useOpenPayments } from './useOpenPayments';

const STARTED_AT = Date.now();

/**
 * What was to be sent after a payment stays behind when the phone ends the app meanwhile. Once the money has arrived,
 * its payer hears of it, and finds the page on which it waits.
 */
export function UnsentLastTime() {
  const router = useRouter();
  const path = usePathname();
  const { chatLines, composer } = useStrings();
  const me = useAuth((auth) => auth.session?.account.id);
  const payments = useOpenPayments((open) => open.payments);
  const tell = useEffectEvent((verdict: Verdict, page: string) => {
    if (verdict !== 'paid' || path === page) return;
    showToast(chatLines.chatStates.notSentTitle, {
      icon: 'alert',
      tone: 'failed',
      action: { label: composer.openAgain, run: () => router.push(toHref(page)) },
    });
  });
  useEffect(() => {
    const stops = payments.flatMap((payment) => {
      const { accountId, at, sendsFrom } = payment;
      if (!sendsFrom || accountId !== me || at >= STARTED_AT) return [];
      const stop = followPayment(payment, (verdict) => tell(verdict, sendsFrom));
      // Most likely nobody has paid by then: the phone does not go on asking.
      const timer = setTimeout(stop, Math.max(60_000, at + USUALLY_ARRIVES_MS - Date.now()));
      return [stop, () => clearTimeout(timer)];
    });
    return () => stops.forEach((stop) => stop());
  }, [payments, me]);
  return null;
}
