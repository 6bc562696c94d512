import { preview } from './links/preview';

export const links = {
  forImport: 'For the move',
  /** By the kind of a link. */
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
    website: 'Website',
    other: 'Link',
  },
  preview,
};
