import type { en } from './en';
import type { HindiOf } from './HindiOf';

/** Every text of the app in one language. */
export type Strings = typeof en;

export type HindiTable = HindiOf<Strings>;
