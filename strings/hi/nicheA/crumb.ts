import type { crumb as en } from '../../en/nicheA/crumb';

export const crumb: typeof en = (name) => (name ? `पसंद · ${name}` : 'पसंद');
