import { gst } from './earnings/gst';
import { lines } from './earnings/lines';
import { page } from './earnings/page';

export const earnings = { gst, ...lines, ...page };
