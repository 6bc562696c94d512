import type { IncomingHttpHeaders } from 'node:http';
import type { LocaleCode } from '@/contract/account';

/** The language that whoever is not signed in reads. */
export const languageOf = (headers: IncomingHttpHeaders): LocaleCode =>
  /^hi\b/.test(headers['accept-language'] ?? '') ? 'hi' : 'en';
