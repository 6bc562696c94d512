import type { links as en } from '../en/links';
import type { HindiOf } from '../HindiOf';
import { preview } from './links/preview';

export const links: HindiOf<typeof en> = {
  forImport: 'यहाँ लाने के लिए',
  channelNames: {
    instagram: 'Instagram',
    youtube: 'YouTube',
    x: 'X',
    linkedin: 'LinkedIn',
    whatsapp: 'WhatsApp',
    telegram: 'Telegram',
    github: 'GitHub',
    facebook: 'Facebook',
    threads: 'Threads',
    pinterest: 'Pinterest',
    tiktok: 'TikTok',
    snapchat: 'Snapchat',
    website: 'वेबसाइट',
    other: 'लिंक',
  },
  preview,
};
