import type { HindiTable } from './Strings';

/**
 * A browser downloads the Hindi texts only for those who read them: first what the opening screens show,
 * then the rest.
 */
export const hiNow: HindiTable | null = null;
export const loadHiFirst = async (): Promise<HindiTable> => (await import('./hi')).hi;
export const loadHi = async (): Promise<HindiTable> => (await import('./hi')).hi;
