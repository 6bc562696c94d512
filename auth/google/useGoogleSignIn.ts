import type { GoogleProof } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMutation } from '@/core/writes/useMutation';

import { describeDevice } from '../deviceKey/describeDevice';
import { useLanded } from '../landing/useLanded';
import { forgetSignUp } from '../password/useSignUpDraft';

/** Signs in with what Google has confirmed. It works without a password, so none is asked for. */
export function useGoogleSignIn() {
  const land = useLanded();
  return useMutation({
    mutationFn: async (proof: GoogleProof) => {
      const body = { ...proof, device: await describeDevice() };
      const result = await answerOf(api.POST('/v1/auth/google', { body }));
      forgetSignUp();
      await land(result, false, { passwordOptional: true });
    },
  });
}
