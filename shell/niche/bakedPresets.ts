import { isRecord } from '@/core/cache/cachedLists';

import type { NichePreset } from './NichePreset';

const isPreset = (entry: unknown): entry is NichePreset =>
  isRecord(entry) &&
  typeof entry.niche === 'string' &&
  Array.isArray(entry.hubOrder) &&
  Array.isArray(entry.createKinds) &&
  typeof entry.memberNoun === 'string';

/** The presets of a file. One bad entry spoils all of them. */
export function usable(file: unknown): NichePreset[] | undefined {
  const presets = isRecord(file) ? file.presets : undefined;
  return Array.isArray(presets) && presets.length > 0 && presets.every(isPreset) ? presets : undefined;
}

/** The presets that come with the app; a browser downloads them when they are first wanted. */
export async function bakedPresets(locale?: string) {
  try {
    const file = await (locale === 'hi'
      ? import('./niche-presets.hi.json')
      : import('./niche-presets.en.json'));
    return usable(file);
  } catch {
    return undefined;
  }
}
