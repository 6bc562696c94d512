/*
 * Changes the language on screen before the server has confirmed it. The account in the session
 * store carries the locale: it is first set locally, then replaced by the server's answer, or set
 * back on failure.
 */
import type { LocaleCode } from '@/contract/account';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { ensureLocale } from '@/strings/stringsFor';

/** Shows a language as soon as its texts are there, and returns to the old one when it cannot be kept. */
function show(locale: LocaleCode) {
  const { session, setAccount } = useAuth.getState();
  if (session) setAccount({ ...session.account, locale });
}

export function useChangeLanguage() {
  const { tabPages } = useStrings().shell;
  const change = useMutation({
    mutationFn: async ({ to }: { from: LocaleCode; to: LocaleCode }) => {
      // Texts come first, so the screen never switches to a language that has not loaded.
      await ensureLocale(to);
      show(to);
      useAuth.getState().setAccount(await answerOf(api.PATCH('/v1/me', { body: { locale: to } })));
    },
    onMutate: sameAccount,
    onError: (_error, { from }, isSamePerson) => {
      // Unless the check from onMutate still agrees, the old locale must not be written into
      // another person's account.
      if (!isSamePerson?.()) return;
      show(from);
      showToast(tabPages.languageFailed, { icon: 'alert' });
    },
  });
  return (from: LocaleCode, to: LocaleCode) => {
    if (from !== to && !change.isPending) change.mutate({ from, to });
  };
}
