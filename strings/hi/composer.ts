import type { composer as en } from '../en/composer';
import { below, direct, field, openAgain, planned, sending } from './feed/writing';
import type { HindiOf } from '../HindiOf';

export const composer: HindiOf<typeof en> = {
  blocked: (word, community) =>
    community
      ? `${community} में “${word}” वाली पोस्ट पहले देखी जाती हैं।`
      : `यहाँ “${word}” वाली पोस्ट पहले देखी जाती हैं।`,
  ...sending,
  planned,
  below,
  field,
  openAgain,
  direct,
};
