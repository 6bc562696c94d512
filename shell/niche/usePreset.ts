import { useEffect } from 'react';
import { create } from 'zustand';

import type { LocaleCode } from '@/contract/account';
import type { NicheKey } from '@/contract/niche';
import { useLocale } from '@/core/locale/useLocale';

import { bakedPresets } from './bakedPresets';
import type { NichePreset } from './NichePreset';

type ByNiche = Partial<Record<NicheKey, NichePreset>>;

const NONE: ByNiche = {};

/** `NONE` stands for a file that could not be had; the next reader asks for it again. */
const usePresetStore = create<Partial<Record<LocaleCode, ByNiche>>>(() => ({}));

export async function loadPresets(locale: LocaleCode) {
  const isThere = () => (usePresetStore.getState()[locale] ?? NONE) !== NONE;
  if (isThere()) return;
  const presets = await bakedPresets(locale);
  if (isThere()) return;
  usePresetStore.setState({
    [locale]: presets ? Object.fromEntries(presets.map((preset) => [preset.niche, preset])) : NONE,
  });
}

/** All presets in the language on screen. A page that would reorder itself when they come waits for `settled`. */
export function useNichePresets() {
  const locale = useLocale();
  const byNiche = usePresetStore((loaded) => loaded[locale]);
  useEffect(() => void loadPresets(locale), [locale]);
  return { byNiche: byNiche ?? NONE, settled: byNiche !== undefined };
}

/** Without a preset a community is shown plain. */
export function usePreset(niche: NicheKey | null | undefined) {
  const { byNiche } = useNichePresets();
  return niche ? byNiche[niche] : undefined;
}
