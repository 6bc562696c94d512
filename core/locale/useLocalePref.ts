import { create } from 'zustand';

import type { LocaleCode } from '@/contract/account';
import { secureStorage } from '@/device/storage/secureStorage';
import { ensureLocale } from '@/strings/stringsFor';

import { deviceLocale } from './deviceLocale';

const KEY = 'zelmora.locale';

/** What was chosen on this device before, else the device's own language. */
export async function savedLocale(): Promise<LocaleCode> {
  const saved = await secureStorage.get(KEY).catch(() => null);
  return saved === 'hi' || saved === 'en' ? saved : deviceLocale();
}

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
    const locale = await savedLocale();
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
