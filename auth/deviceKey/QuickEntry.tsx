import { ApiError } from '@/core/api/ApiError';
import { errorText } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { useSessionEnded } from '@/core/session/sessionNotices';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import type { Strings } from '@/strings/Strings';

import { GoogleSignIn } from '../google/GoogleSignIn';
import { useLanded } from '../landing/useLanded';
import { AuthFootLine } from '../page/AuthFootLine';
import { AuthPage } from '../page/AuthPage';
import { OrDivider } from '../page/OrDivider';
import { SessionEndedNote } from '../signIn/SessionEndedNote';
import { QuickSignInError, quickSignIn } from './quickSignIn';
import { QuickSignInCard } from './QuickSignInCard';
import { type QuickSignInKey, useQuickSignIn } from './useQuickSignIn';

interface QuickEntryProps {
  card: QuickSignInKey;
  /** Told why when this phone's key is of no use any more. */
  onAnotherWay: (why?: string) => void;
}

/** For the person whom this phone knows: one touch, no typing. */
export function QuickEntry({ card, onAnotherWay }: QuickEntryProps) {
  const land = useLanded();
  const { c } = useTheme();
  const strings = useStrings();
  const { quickSignIn: texts } = strings;
  const word = texts.word[card.kind];
  // Whoever borrowed the phone may have been signed out: that is no news to its owner.
  const wasTheirs = useSessionEnded(({ ended }) => ended?.phone === (card.phone ?? ''));
  const { mutate, isPending, error } = useMutation({
    mutationFn: async () => land(await quickSignIn(texts.prompt)),
    onError: (failure) => {
      if (!useQuickSignIn.getState().card) onAnotherWay(problemText(failure, word, strings) ?? undefined);
    },
  });
  const problem = error && problemText(error, word, strings);
  return (
    <AuthPage
      inline
      plainTop
      title={texts.welcome(card.displayName)}
      subtitle={texts.welcomeSub(word)}
      actions={
        <>
          <OrDivider label={texts.orAnother} />
          <Button variant="secondary" title={texts.logInPassword} onPress={() => onAnotherWay()} />
          <GoogleSignIn or={false} />
        </>
      }
      after={
        <AuthFootLine
          lead={texts.notYou(card.displayName)}
          action={texts.useAnother}
          onPress={() => onAnotherWay()}
        />
      }
      foot={
        <Text style={[typeStyle('metaTight'), { color: c.meta, textAlign: 'center' }]}>
          {texts.staysHere(word)}
        </Text>
      }
    >
      {wasTheirs ? <SessionEndedNote /> : null}
      <QuickSignInCard card={card} loading={isPending} onPress={() => mutate()} />
      {problem ? (
        <Text role="alert" style={[typeStyle('meta'), { color: c.danger, textAlign: 'center' }]}>
          {problem}
        </Text>
      ) : null}
    </AuthPage>
  );
}

function problemText(error: Error, word: string, strings: Strings) {
  const { failed, revoked, changed } = strings.quickSignIn;
  if (error instanceof QuickSignInError) {
    // Who has backed out knows it.
    return error.reason === 'cancelled' ? null : { failed, revoked, changed }[error.reason](word);
  }
  return error instanceof ApiError ? errorText(error, strings) : failed(word);
}
