import type { integrations as en } from '../en/integrations';
import type { HindiOf } from '../HindiOf';

export const integrations: HindiOf<typeof en> = {};
