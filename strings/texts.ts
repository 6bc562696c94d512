import { en } from './en';
import { hi as hindi } from './hi';
import { merge } from './merge';
import type { Strings } from './Strings';

/** An installed app holds all its texts from the start. */
export const hasHindi: boolean = true;
export const loadHindi = async (): Promise<unknown> => undefined;
export const whenHindiIsLate = (_tell: () => void) => undefined;

let merged: Strings | undefined;

export const english = en;
export const hindiOverEnglish = () => (merged ??= merge(en, hindi) as Strings);
