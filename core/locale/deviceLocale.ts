import type { LocaleCode } from '@/contract/account';

export function deviceLocale(): LocaleCode {
  try {
    return /^hi/i.test(new Intl.DateTimeFormat().resolvedOptions().locale) ? 'hi' : 'en';
  } catch {
    return 'en';
  }
}
