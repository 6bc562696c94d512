import type { earnings as en } from '../en/earnings';
import type { HindiOf } from '../HindiOf';
import { gst } from './earnings/gst';

export const earnings: HindiOf<typeof en> = { gst };
