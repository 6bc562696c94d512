import { focusManager } from '@tanstack/react-query';
import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { pause } from '../waits';
import { followPayment } from './followPayment';
import { USUALLY_ARRIVES_MS } from './useOpenPayment';
import { useOpenPayments, wasSentFrom } from './useOpenPayments';

const STARTED_AT = Date.now();

/** A page that was left while it checked its payment may be sending all the same. */
const SENDING_MS = 15_000;

/** A notice that comes while nobody looks is gone before they do. */
const inFront = () =>
  new Promise<void>((done) => {
    if (focusManager.isFocused()) return done();
    const stop = focusManager.subscribe((isBack) => {
      if (!isBack) return;
      stop();
      done();
    });
  });

/**
 * What was to be sent after a payment stays behind when its payer has left the page meanwhile, or the phone has ended
 * the app. Once the money has arrived, they hear of it, and find the page on which it waits.
 */
export function PaidUnsent() {
  const router = useRouter();
  const path = usePathname();
  const { chatLines, composer } = useStrings();
  const me = useAuth((auth) => auth.session?.account.id);
  const payments = useOpenPayments((open) => open.payments);
  const pageHere = payments.some(({ sendsFrom }) => sendsFrom === path) ? path : null;

  const tell = useEffectEvent((page: string) => {
    if (path === page) return;
    showToast(chatLines.chatStates.notSentTitle, {
      icon: 'alert',
      tone: 'failed',
      action: { label: composer.openAgain, run: () => router.push(toHref(page)) },
    });
  });
  useEffect(() => {
    const follow = () =>
      payments.flatMap((payment) => {
        const { accountId, at, sendsFrom } = payment;
        if (!sendsFrom || accountId !== me || sendsFrom === pageHere) return [];
        const isSame = sameAccount();
        const tellIfUnsent = async () => {
          await pause(at < STARTED_AT ? 0 : SENDING_MS);
          await inFront();
          if (isSame() && !wasSentFrom(sendsFrom, at)) tell(sendsFrom);
        };
        const stop = followPayment(payment, (verdict) => verdict === 'paid' && void tellIfUnsent());
        // Most likely nobody has paid by then: the phone does not go on asking until its owner is back.
        const timer = setTimeout(stop, Math.max(60_000, at + USUALLY_ARRIVES_MS - Date.now()));
        return [stop, () => clearTimeout(timer)];
      });
    let stops = follow();
    const end = () => stops.forEach((stop) => stop());
    const endReturns = focusManager.subscribe((isBack) => {
      if (!isBack) return;
      end();
      stops = follow();
    });
    return () => {
      endReturns();
      end();
    };
  }, [payments, me, pageHere]);
  return null;
}
