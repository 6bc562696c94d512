import { gst } from './earnings/gst';

export const earnings = { gst };
