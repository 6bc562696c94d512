import { hi } from './hi';
import type { HindiTable } from './Strings';

/** An installed app holds its Hindi texts from the start. */
export const hiNow: HindiTable | null = hi;
export const loadHiFirst = async (): Promise<HindiTable> => hi;
export const loadHi = async (): Promise<HindiTable> => hi;
