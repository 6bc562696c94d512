import type { en } from './en';
import { hiFirst } from './hiFirst';
import { hiRest } from './hiRest';

/** The Hindi table. A text that it lacks is shown in English. */
export const hi = { ...hiFirst, ...hiRest } satisfies Record<keyof typeof en, object>;
