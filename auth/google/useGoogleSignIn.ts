import { usePathname } from 'expo-router';

import type { GoogleProof } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { useMutation } from '@/core/writes/useMutation';

import { describeDevice } from '../deviceKey/describeDevice';
import { useLanded } from '../landing/useLanded';
import { useSignInAnew } from '../landing/useSignInAnew';

/**
 * Signs in with what Google has confirmed. It works without a password, so none is asked for. Whoever meant to sign in
 * and got a new account hears of it: theirs may hang on their phone number.
 */
export function useGoogleSignIn() {
  const land = useLanded();
  const signInAnew = useSignInAnew();
  const meansToSignIn = usePathname() === '/sign-in';
  const texts = useStrings().google;
  return useMutation({
    mutationFn: async (proof: GoogleProof) => {
      const body = { ...proof, device: await describeDevice() };
      const result = await answerOf(api.POST('/v1/auth/google', { body }));
      const next = await land(result, false, { passwordOptional: true });
      if (!result.isNewAccount || !meansToSignIn) return;
      showDialog({
        title: texts.newTitle,
        message: texts.newBody,
        buttons: [
          { label: texts.goOn },
          { label: texts.signOut, kind: 'quiet', onPress: () => void signInAnew(next) },
        ],
      });
    },
  });
}
