import type { home as en } from '../en/home';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';
import { paid } from './home/paid';

export const home: HindiOf<typeof en> = {
  workTab: 'मेरे साथ काम करें',
  members: (count) => `${grouped(count)} सदस्य`,
  unread: (count) => `${count} ${count === 1 ? 'नया' : 'नए'}`,
  share: 'शेयर करें',
  shareMessage: (name, address) => `zelmora पर ${name}: ${address}`,
  search: 'खोजें',
  notifications: 'अलर्ट',
  streakLine: (days) =>
    days > 0
      ? `आपकी ${days} दिन की स्ट्रीक चल रही है। इसे बचाने के लिए आधी रात से पहले चेक इन करें।`
      : 'अपनी स्ट्रीक शुरू करने के लिए आधी रात से पहले चेक इन करें।',
  consultIncoming: (name) => `${name} ने चैट माँगी है`,
  consultWaiting: (time) => `${time} से इंतज़ार में`,
  consultWaitingMore: (time, more) => `${time} से इंतज़ार में · ${more} और`,
  consultPickUp: 'जवाब दें',
  paid,
};
