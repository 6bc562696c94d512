import { ApiError } from '@/core/api/ApiError';
import type { Strings } from '@/strings/Strings';

/** Codes that are wrong or too old have words of their own; what the platform says of the rest stands. */
export function codeErrorText(error: Error, { wrong, expired }: Strings['otp']) {
  const code = error instanceof ApiError ? error.code : '';
  if (code === 'otp.invalid') return wrong;
  return code === 'otp.expired' ? expired : error.message;
}
