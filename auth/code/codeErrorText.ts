import { ApiError } from '@/core/api/ApiError';
import { errorText } from '@/core/api/errorText';
import type { Strings } from '@/strings/Strings';

/** The code itself is of no use. After any other failure the same one can be sent again. */
export const isBadCode = (error: Error) =>
  error instanceof ApiError && (error.code === 'otp.invalid' || error.code === 'otp.expired');

/** Codes that are wrong or too old have words of their own. */
export function codeErrorText(error: Error, strings: Strings) {
  const code = error instanceof ApiError ? error.code : '';
  if (code === 'otp.invalid') return strings.otp.wrong;
  return code === 'otp.expired' ? strings.otp.expired : errorText(error, strings);
}
