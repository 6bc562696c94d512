import type { appSettings as en } from '../../en/growth/appSettings';
import type { HindiOf } from '../../HindiOf';

export const appSettings: HindiOf<typeof en> = {
  languages: { en: 'English', hi: 'हिंदी' },
};
