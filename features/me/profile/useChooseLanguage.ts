import { useRef, useState } from 'react';

import type { LocaleCode } from '@/contract/account';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useLocale } from '@/core/locale/useLocale';
import { useLocalePref } from '@/core/locale/useLocalePref';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { ensureLocale } from '@/strings/stringsFor';

function show(locale: LocaleCode) {
  const { session, setAccount } = useAuth.getState();
  if (session && session.account.locale !== locale) setAccount({ ...session.account, locale });
}

/**
 * Shows a language as soon as its texts are there, and the one that is kept again when it cannot be saved. Of
 * several quick taps only the last one counts, and its choice is the last that reaches the platform.
 */
export function useChooseLanguage() {
  const explain = useErrorText();
  const locale = useLocale();
  const kept = useRef(locale);
  const turns = useRef(0);
  const sent = useRef<Promise<unknown>>(Promise.resolve());
  const [pending, setPending] = useState<LocaleCode | null>(null);
  const [error, setError] = useState<Error | null>(null);

  const save = useMutation({
    mutationFn: async ({ to, turn }: { to: LocaleCode; turn: number }) => {
      const isSamePerson = sameAccount();
      const isLast = () => turn === turns.current && isSamePerson();
      show(to);
      const before = sent.current;
      const sending = before.then(async () => {
        if (!isLast()) return;
        const account = await answerOf(api.PATCH('/v1/me', { body: { locale: to } }));
        kept.current = account.locale;
        if (!isLast()) return;
        useAuth.getState().setAccount(account);
        // Signed out, the phone goes on in this language.
        void useLocalePref.getState().choose(account.locale);
      });
      sent.current = sending.catch(() => undefined);
      try {
        await sending;
      } catch (failure) {
        if (!isLast()) return;
        show(kept.current);
        setError(failure as Error);
      }
    },
  });

  const choose = async (to: LocaleCode) => {
    const turn = ++turns.current;
    if (turn === 1) kept.current = locale;
    setPending(to);
    setError(null);
    const failure = await ensureLocale(to).then(
      () => null,
      (reason: Error) => reason,
    );
    if (turn !== turns.current) return;
    setPending(null);
    if (failure) setError(failure);
    else save.mutate({ to, turn });
  };
  return { chosen: pending ?? locale, choose, problem: error ? explain(error) : null };
}
