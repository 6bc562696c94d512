import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { subscriptionsQuery } from '@/core/queries/me';
import { toHref } from '@/shell/toHref';

import { useRefusalText } from './useRefusalText';

/** My plan for a thing, where it rests or could not be charged: its page leads back in, not a second plan. */
export function useHeldPlan(productId: string | null | undefined) {
  const router = useRouter();
  const { subs } = useStrings();
  const plans = useQuery({ ...subscriptionsQuery(), enabled: Boolean(productId) }).data;
  const held = plans?.find(
    ({ productId: of, status }) => of === productId && ['paused', 'past_due', 'grace'].includes(status),
  );
  const refused = useRefusalText()(held?.refusal);
  if (!held) return null;
  const isPaused = held.status === 'paused';
  return {
    title: refused ? subs.oneTitle : isPaused ? subs.resume : subs.payAgain,
    note: refused ?? (isPaused ? subs.restsNote : subs.failedNote),
    open: () => router.push(toHref(`/subscriptions/${held.id}`)),
  };
}
