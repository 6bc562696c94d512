/*
 * Supplies the Hindi breadcrumb that puts a community's name after the manage label.
 */
import type { studio as en } from '../en/studio';
import type { HindiOf } from '../HindiOf';

export const studio: HindiOf<typeof en> = {
  crumb: (community) => `मैनेज · ${community}`,
};
