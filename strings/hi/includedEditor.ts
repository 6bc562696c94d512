import type { includedEditor as en } from '../en/includedEditor';
import type { HindiOf } from '../HindiOf';

export const includedEditor: HindiOf<typeof en> = {};
