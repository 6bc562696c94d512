import type { myPlan as en } from '../../en/manageTab/myPlan';
import type { HindiOf } from '../../HindiOf';

export const myPlan: HindiOf<typeof en> = {
  choose: 'अपना प्लान चुनें',
  freeCurrent: 'फ़्री, आपका अभी का प्लान',
  freeMeta: (fee, size) => `${fee} फ़ीस · ${size} स्टोरेज`,
  pro: (amount) => `Pro, ${amount} हर महीने`,
  proMeta: (fee, size) => `${fee} फ़ीस · ${size} स्टोरेज`,
  branded: 'आपका अपना ऐप',
  brandedMeta: 'आपके नाम और लोगो के साथ',
  talk: 'बात करें',
};
