import type { enquirySent as en } from '../en/enquirySent';
import type { HindiOf } from '../HindiOf';

export const enquirySent: HindiOf<typeof en> = {
  title: (name) => `आपकी बात ${name} तक पहुँच गई`,
  body: 'जवाब आपके दिए ईमेल पर आएगा।',
};
