import type { pasteLink as en } from '../en/pasteLink';
import type { HindiOf } from '../HindiOf';

export const pasteLink: HindiOf<typeof en> = {};
