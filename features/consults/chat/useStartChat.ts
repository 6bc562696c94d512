import { useQueryClient } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import type { ConsultSettings, NewConsult } from '@/contract/consults';
import { ApiError } from '@/core/api/ApiError';
import { isUnclear } from '@/core/api/isUnclear';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { consultKeys, consultSettingsQuery } from '@/core/queries/consults';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { creditsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { announce } from '@/device/announce';
import { answerHref } from '@/features/intake/answerHref';
import { sentFrom } from '@/features/payments/open/useOpenPayments';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { usePayCheckout } from '@/features/payments/usePayCheckout';

import { prepaidMinutesFor } from '../billing';
import { consultHref } from '../consultHrefs';
import { firstName } from '../consultWords';
import { orderMissingCredits, startConsult } from './startCalls';

interface StartNote {
  text: string;
  /** Credits are missing. */
  credits: boolean;
}

interface Wish extends NewConsult {
  minutes: number;
  /** What the pressed button named for credits that are missing. */
  shownPaise?: number;
}

/** The credits that a chat of this length is begun with. */
export const creditsFor = (s: ConsultSettings, minutes: number) =>
  prepaidMinutesFor(minutes, s.freeSeconds, s.minMinutes) * s.chatRateCredits;

/** Whether the creator takes chats now. */
export const isThere = ({ enabled, onlineNow }: ConsultSettings) => enabled && onlineNow;

const isSamePrice = (one: ConsultSettings, other: ConsultSettings) =>
  one.chatRateCredits === other.chatRateCredits &&
  one.freeSeconds === other.freeSeconds &&
  one.minMinutes === other.minMinutes;

/** From the press on "Start" to the chat: what the offer says now, the credits that are missing, the request. */
export function useStartChat(
  communityId: string,
  shown: ConsultSettings | undefined,
  /** The first words are with the platform. */
  onSent: () => void,
) {
  const client = useQueryClient();
  const router = useRouter();
  const navigation = useNavigation();
  const {
    convConsult,
    common,
    nicheA: { consult },
  } = useStrings();
  const explain = useErrorText();
  const routing = useCheckoutRoute();
  const [note, setNote] = useState<StartNote | null>(null);
  // A payment that is confirmed on a later visit leaves its credits in the wallet; nobody is put into a chat by it.
  const checkout = usePayCheckout(() => undefined, `consult ${communityId}`);
  const page = `/community/${communityId}/consult/start`;

  /** Whoever has left meanwhile is not taken away from where they are. */
  const open = (sessionId: string) => {
    if (navigation.isFocused()) router.replace(consultHref(communityId, sessionId));
  };
  const readOffer = () => client.fetchQuery({ ...consultSettingsQuery(communityId), staleTime: 0 });
  const readCredits = async () => (await client.fetchQuery({ ...creditsQuery(), staleTime: 0 })).balance;
  const readForm = async () =>
    (await client.fetchQuery({ ...intakeByOwnerQuery(communityId, 'consult', communityId), staleTime: 0 }))
      .form;
  const askFirst = (formId: string) => router.push(answerHref(communityId, formId, { step: 1, of: 2 }));

  async function begin({ minutes, shownPaise, ...rest }: Wish) {
    // Price and wallet may be days old.
    const [now, balance, form] = await Promise.all([readOffer(), readCredits(), readForm()]);
    if (now.myLiveSessionId) return now.myLiveSessionId;
    // The page turns to leaving a request.
    if (!isThere(now)) {
      announce(convConsult.chat.away(firstName(now.creator.name)));
      return null;
    }
    if (form?.when === 'before_pay' && !form.myAnswerId && form.fields.some(({ required }) => required)) {
      askFirst(form.id);
      return null;
    }
    if (shown && !isSamePrice(now, shown)) {
      setNote({ text: convConsult.chat.changed, credits: false });
      return null;
    }
    let orderId: string | undefined;
    let refused: unknown;
    if (balance < creditsFor(now, minutes)) {
      const outcome = await checkout.pay(
        () =>
          orderMissingCredits(communityId, minutes).then(
            (order) => {
              orderId = order?.orderId;
              return order;
            },
            (error: unknown) => {
              refused = error;
              return null;
            },
          ),
        { routing, kinds: ['credits'], shownPaise, sendsFrom: page },
      );
      if (refused) throw refused;
      // Null: somebody has filled the wallet meanwhile.
      if (outcome !== null && outcome !== 'paid' && outcome !== 'owned') return null;
      if (!navigation.isFocused()) return null;
    }
    const { id } = await startConsult(communityId, { ...rest, minutes, orderId });
    sentFrom(page);
    onSent();
    return id;
  }

  async function fail(error: unknown) {
    if (!(error instanceof ApiError)) return setNote({ text: common.offline, credits: false });
    const { code, detail } = error;
    // It may have begun although no answer came, or on another phone.
    const running =
      isUnclear(error) || code === 'consult.already_live'
        ? await readOffer().then(
            ({ myLiveSessionId }) => myLiveSessionId,
            () => null,
          )
        : null;
    if (running) {
      if (isUnclear(error)) onSent();
      return open(running);
    }
    if (code === 'intake.required' && typeof detail.formId === 'string') return askFirst(detail.formId);
    if (code === 'consult.low_balance') {
      const { needCredits, balanceCredits } = detail as Partial<Record<string, number>>;
      const text = consult.lowBalance(needCredits ?? 0, balanceCredits ?? 0);
      return setNote({ text, credits: true });
    }
    void client.invalidateQueries({ queryKey: consultKeys.settings(communityId) });
    return setNote({ text: explain(error), credits: false });
  }

  const start = useMutation({
    mutationFn(wish: Wish) {
      setNote(null);
      return begin(wish);
    },
    onSuccess(sessionId) {
      if (!sessionId) return;
      void client.invalidateQueries({ queryKey: consultKeys.settings(communityId) });
      void client.invalidateQueries({ queryKey: consultKeys.sessions(communityId) });
      open(sessionId);
    },
    onError: (error) => void fail(error),
  });

  return { note, label: checkout.label, busy: start.isPending || checkout.busy, start: start.mutate };
}
