import { gst } from './earnings/gst';
import { lines } from './earnings/lines';

export const earnings = { gst, ...lines };
