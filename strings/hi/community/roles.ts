import type * as en from '../../en/community/roles';
import type { HindiOf } from '../../HindiOf';

export const roles: HindiOf<typeof en.roles> = {
  owner: 'मालिक',
  moderator: 'मॉडरेटर',
  content_manager: 'कंटेंट मैनेजर',
};
