import type { LocaleCode } from '@/contract/account';
import { useAuth } from '@/core/session/useAuth';

import { deviceLocale } from './deviceLocale';
import { useLocalePref } from './useLocalePref';

/** The account's language wins over the one chosen on this device, and that over the device's own. */
export const localeOf = (account?: LocaleCode | null, chosen?: LocaleCode | null): LocaleCode =>
  account || chosen || deviceLocale();

/** The language on screen, for code outside of screens. */
export const activeLocale = () =>
  localeOf(useAuth.getState().session?.account.locale, useLocalePref.getState().locale);
