import type { HindiTable } from './Strings';

/**
 * A browser downloads the Hindi texts only for those who read them: first what the opening screens show,
 * then the rest. No text may stand in both parts, or the first page would carry it for everyone.
 */
export const hiNow: HindiTable | null = null;

export const loadHiFirst = async (): Promise<HindiTable> => (await import('./hiFirst')).hiFirst;

export async function loadHi(): Promise<HindiTable> {
  const [first, rest] = await Promise.all([import('./hiFirst'), import('./hiRest')]);
  return { ...first.hiFirst, ...rest.hiRest };
}
