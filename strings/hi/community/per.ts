import type { per as en } from '../../en/community/per';

export const per: typeof en = (interval) =>
  interval === 'month' ? ' हर महीने' : interval === 'quarter' ? ' हर 3 महीने' : interval ? ' हर साल' : '';
