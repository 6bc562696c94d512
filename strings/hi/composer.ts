import type { composer as en } from '../en/composer';
import type { HindiOf } from '../HindiOf';

export const composer: HindiOf<typeof en> = {
  blocked: (word, community) =>
    community
      ? `${community} में “${word}” वाली पोस्ट पहले देखी जाती हैं।`
      : `यहाँ “${word}” वाली पोस्ट पहले देखी जाती हैं।`,
};
