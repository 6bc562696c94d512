import type { ProofMode } from '@/auth/proof/useProof';
import { ApiError } from '@/core/api/ApiError';
import { errorText } from '@/core/api/errorText';
import type { Strings } from '@/strings/Strings';

interface PhoneProblem {
  /** Missing when it is about the whole form. */
  field?: 'phone';
  text: string;
}

/** What a refused change of number says, and where; null where the field of the proof says it. */
export function phoneProblem(error: Error, mode: ProofMode, strings: Strings): PhoneProblem | null {
  const { phoneSelf: words, common } = strings;
  if (!(error instanceof ApiError)) return { text: common.offline };
  switch (error.code) {
    case 'phone_change.password_wrong':
    case 'auth.locked':
      return null;
    case 'phone_change.proof_required':
      return { text: mode === 'google' ? words.google : words.setPassword };
    case 'phone.taken':
      return { field: 'phone', text: words.taken };
    case 'phone.same':
      return { field: 'phone', text: words.same };
    case 'phone.invalid':
      return { field: 'phone', text: words.badPhone };
    case 'otp.too_soon':
      return { text: words.tooSoon };
    case 'otp.too_many_requests':
      return { text: words.tooMany };
    default:
      return { text: errorText(error, strings) };
  }
}
