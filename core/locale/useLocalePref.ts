import { create } from 'zustand';

import type { LocaleCode } from '@/contract/account';
import { secureStorage } from '@/device/secureStorage';
import { ensureLocale } from '@/strings/stringsFor';

import { deviceLocale } from './deviceLocale';

const KEY = 'zelmora.locale';

interface LocalePref {
  /** The language of people who are not signed in; null until it has been read. */
  locale: LocaleCode | null;
  /** Just chosen, while its texts are on their way. */
  picked: LocaleCode | null;
  load: () => Promise<void>;
  choose: (picked: LocaleCode) => Promise<void>;
}

export const useLocalePref = create<LocalePref>((set, get) => ({
  locale: null,
  picked: null,
  load: async () => {
    const saved = await secureStorage.get(KEY).catch(() => null);
    const locale = saved === 'hi' || saved === 'en' ? saved : deviceLocale();
    await ensureLocale(locale);
    set({ locale });
  },
  choose: async (picked) => {
    set({ picked });
    await ensureLocale(picked);
    if (get().picked !== picked) return;
    set({ locale: picked, picked: null });
    await secureStorage.set(KEY, picked).catch(() => undefined);
  },
}));
