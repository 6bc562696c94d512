import type { importer as en } from '../en/importer';
import type { HindiOf } from '../HindiOf';

export const importer: HindiOf<typeof en> = {};
